/** How far a line of an order has come; numbers as the back end has them. */
const states: Record<number, { text: string; tone?: 'good' | 'bad' }> = {
  97: { text: 'در انتظار تایید' },
  98: { text: 'نیاز به پرداخت مجدد', tone: 'bad' },
  99: { text: 'تایید شده' },
  100: { text: 'تحویل داده شده', tone: 'good' },
  101: { text: 'درحال آماده سازی' },
  102: { text: 'ارسال شده', tone: 'good' },
  103: { text: 'مرجوع شده' },
  104: { text: 'لغو شده توسط شما' },
  105: { text: 'لغو شده توسط کالونمورا' },
  106: { text: 'لغو شده توسط فروشنده' },
};

export const orderState = (statusCode: number) => states[statusCode] ?? { text: 'نامشخص' };

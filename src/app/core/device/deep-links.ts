const targets: Record<string, string> = {
  'online-payment': '/Cart/OnlinePayment',
  'online-payment-wallet': '/Cart/OnlinePaymentWallet',
  'online-payment-exam': '/Exam/OnlinePaymentExam',
  'online-payment-pay-again': '/Cart/OnlinePaymentPayAgain',
};

/**
 * The return screen that a link into the phone application leads to, with the gateway's answer in its query. Such a
 * link is kalvenmora://online-payment/5-7?Status=OK, or the same on the site's host; any other gives undefined.
 */
export function returnAddress(link: string): string | undefined {
  const [, place = ''] = link.split(/^[a-z][a-z0-9+.-]*:\/\//i);
  const [path, query] = place.split('?');
  const [name, id] = path.split('/').slice(-2);
  return targets[name] && /^\d+(-\d+)?$/.test(id) ? `${targets[name]}/${id}${query ? `?${query}` : ''}` : undefined;
}

/** The link by which a return screen in the browser hands a payer back to the phone application. */
export const isHandBack = (link: string): boolean => /^[a-z][a-z0-9+.-]*:\/\/success([/?#]|$)/i.test(link);

/*
 * Checks, as plain text in and out, which links lead to a return screen and which one hands a
 * payer back.
 */
import { isHandBack, returnAddress } from './deep-links.ts';

describe('returnAddress', () => {
  // In the last row the two final parts are '..' and 'Account'; '..' is no known target, so the
  // link gives undefined.
  it.each([
    ['kalvenmora://online-payment/12-34?Status=OK&Authority=A1', '/Cart/OnlinePayment/12-34?Status=OK&Authority=A1'],
    ['https://site.example/online-payment-wallet/7?Status=NOK', '/Cart/OnlinePaymentWallet/7?Status=NOK'],
    ['kalvenmora://online-payment-exam/1-2', '/Exam/OnlinePaymentExam/1-2'],
    ['kalvenmora://success', undefined],
    ['kalvenmora://online-payment/../../Account', undefined],
  ])('%s leads to %s', (link, address) => {
    expect(returnAddress(link)).toBe(address);
  });
});

it('only the host "success" hands a payer back', () => {
  const links = ['kalvenmora://success', 'kalvenmora://successor', 'kalvenmora://other/success'];
  expect(links.filter(isHandBack)).toEqual(['kalvenmora://success']);
});

/*
 * Gives each return route a component of its own that only fixes the inputs of
 * PaymentReturnComponent, where all the work is done. The routes load this module lazily and pick
 * a class by its exported name, so those names are part of the route table.
 */
import { Component } from '@angular/core';
import { PaymentReturnComponent } from './payment-return.ts';

/** The screens to which the gateway sends payers back: one for each kind of payment, and for each place it began at. */

const imports = [PaymentReturnComponent];

@Component({ selector: 'app-online-payment', imports, template: '<app-payment-return kind="cart" />' })
export class OnlinePaymentComponent {}

/**
 * The bare attribute arrives as an empty string, which booleanAttribute turns into true; without
 * it the input stays false.
 */
@Component({ selector: 'app-online-payment-phone', imports, template: '<app-payment-return kind="cart" phone />' })
export class OnlinePaymentPhoneComponent {}

@Component({ selector: 'app-online-payment-wallet', imports, template: '<app-payment-return kind="wallet" />' })
export class OnlinePaymentWalletComponent {}

@Component({
  selector: 'app-online-payment-wallet-phone',
  imports,
  template: '<app-payment-return kind="wallet" phone />',
})
export class OnlinePaymentWalletPhoneComponent {}

/**
 * The kind must agree with the one keepThisReturn reads from the path, as it is part of the kept
 * entry's name: a path with "payagain" in it gives payAgain.
 */
@Component({ selector: 'app-online-payment-pay-again', imports, template: '<app-payment-return kind="payAgain" />' })
export class OnlinePaymentPayAgainComponent {}

@Component({
  selector: 'app-phone-online-payment-pay-again',
  imports,
  template: '<app-payment-return kind="payAgain" phone />',
})
export class PhoneOnlinePaymentPayAgainComponent {}

@Component({ selector: 'app-online-payment-exam', imports, template: '<app-payment-return kind="exam" />' })
export class OnlinePaymentExamComponent {}

@Component({ selector: 'app-online-payment-exam-phone', imports, template: '<app-payment-return kind="exam" phone />' })
export class OnlinePaymentExamPhoneComponent {}

/**
 * Who a member is by their papers; certificates are issued on it. "national" is the national card, "identification" the
 * birth certificate. birthDate is Gregorian.
 */
export interface UserIdentityDetail {
  id: number;
  buyerUserId: number;
  name: string;
  family: string;
  fatherName: string;
  placeOfIssue: string;
  placeOfBirth: string;
  nationalCode: string;
  identificationCode: string;
  identificationImage: string;
  nationalImage: string;
  postCode: string;
  address: string;
  phoneNumber: string;
  birthDate: string;
}

export interface OwnIdentity extends UserIdentityDetail {
  isVerify: boolean;
}

/*
 * The back end may send null for a list without entries, and for a text that nobody has filled in. Screens get an empty
 * list or text in its place, so that none has to tell the difference. Any other null stays: there is no number, no date or
 * no record. So does the title of a filter, which means "no search" and is sent back.
 */

const names = (text: string) => new Set(text.trim().split(/\s+/));

export const lists = names(`
  articles buyerUserProductAddresses cartHistories cartHistory cartUsedOffCode carts changeAbleProducts cities comments
  courseCart courseIds courseImages courseVideos courses examPayHistories exams furtherDetails gearRatios histories orders
  passHistories payAgain payHistories payHistory pointHistories productCart productCartViewModels productDesigns
  productImages productVideos products provinces questions refIds reports requestExamCount requests sellers teachers tests
  userList userTestQuestionAnswers walletChargeHistories
`);

export const texts = names(`
  accountCode accountType address bankBranchCode bankBranchName bankName buyerUserFullName buyerUserNationalCode cardCode
  cityName companyName countryName courseName courseTitle description designTitle family fatherName folder folderAddress
  folderName guaranteeDescription homePhoneNumber identificationCode identificationImage imageAddress imageName
  imageNamePNG imageNamePhone imageUrl instagram link linkedIn logoName mainResume name nationalCode nationalImage phone
  phoneNumber placeOfBirth placeOfIssue postCode productName provinceName referableDescription refId resume sendRefId
  shebaCode shortDescription site size stoppedReason telegram title url urlTitle userAvatarAddress userEmail userName
  userPhone userPhoto videoAddress videoDescription videoNamePreview videoTime videoUrl videoUrlOnline voiceAddress
  whatsApp
`);

const isSearch = (name: string, record: object) => name === 'title' && 'takeEntity' in record;

/** Changes the answer in place: nobody else has it yet. */
export function fillIn<Data>(answer: Data): Data {
  if (Array.isArray(answer)) answer.forEach(fillIn);
  else if (answer && typeof answer === 'object') {
    for (const [name, value] of Object.entries(answer)) {
      if (value !== null) fillIn(value);
      else if (lists.has(name)) Object.assign(answer, { [name]: [] });
      else if (texts.has(name) && !isSearch(name, answer)) Object.assign(answer, { [name]: '' });
    }
  }
  return answer;
}

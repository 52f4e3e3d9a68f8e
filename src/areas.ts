/**
 * The first word of a public address, or two, and the files under `app/pages` that its screen starts with. The served page
 * asks for them at once, so that a slow phone doesn't have to learn of one after the other.
 */
export const areas: Record<string, string[]> = {
  '': ['home/home.routes', 'home/home'],
  Home: ['home/home.routes', 'home/home'],
  'Home/Search': ['home/home.routes', 'home/search'],
  Course: ['course/course.routes'],
  c: ['course-by-id/course-by-id.routes'],
  Teachers: ['teachers/teachers.routes'],
  Questions: ['questions/questions.routes'],
  Product: ['product/product.routes', 'product/product'],
  'Product/Search': ['product/product.routes', 'product/search'],
  Products: ['products/products.routes'],
  p: ['product-by-id/product-by-id.routes'],
  ProductQuestions: ['questions/questions.routes'],
  RidirIrov: ['ridir-irov/ridir-irov.routes', 'ridir-irov/ridir-irov'],
  Article: ['article/article.routes'],
  a: ['article/article-by-id'],
  pa: ['article/article-by-id'],
  Cart: ['cart/cart.routes'],
  Account: ['account/account.routes'],
  UserPanel: ['user-panel/user-panel.routes'],
  CommonQuestions: ['common-questions/common-questions'],
  About: ['about/about'],
  RurudeRira: ['rurude-rira/rurude-rira'],
  PrivacyPolicy: ['privacy-policy/privacy-policy'],
  PayRules: ['pay-rules/pay-rules'],
};

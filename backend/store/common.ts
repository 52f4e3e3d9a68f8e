/** The school or the shop. */
export type Kind = 'course' | 'product';

const owner = { prefix: '', adding: {}, changing: {} } as const;

/** Who changes an item and its parts: the prefix of their operations' names, and what they are asked before. */
export const keepers = {
  Teacher: owner,
  Seller: owner,
  Admin: {
    prefix: 'Admin',
    adding: { ask: 'آیا مطمئن به درج هستید؟' },
    changing: { ask: 'آیا مطمئن به آپدیت هستید؟' },
  },
} as const;

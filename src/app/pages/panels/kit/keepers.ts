const owner = { prefix: '', adding: {}, changing: {} } as const;

/** What differs between those who keep an item's parts: how their writes are named, and what they are asked. */
export const keepers = {
  Teacher: owner,
  Seller: owner,
  Admin: {
    prefix: 'Admin',
    adding: { ask: 'آیا مطمئن به درج هستید؟' },
    changing: { ask: 'آیا مطمئن به آپدیت هستید؟' },
  },
} as const;

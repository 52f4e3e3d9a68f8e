/** The school or the shop. */
export type Kind = 'course' | 'product';

/**
 * A record that its owner changes by way of approval. The waiting edit holds what differs from the live values; whether
 * there is one is all that isEdited says, so that flag isn't stored.
 */
export type Edited<Live> = Omit<Live, 'isEdited'> & { edit?: Partial<Omit<Live, 'isEdited'>> };

export interface Shareable {
  /** Activated with publishing: a real server would have announced it on the social networks. */
  isShared?: boolean;
}

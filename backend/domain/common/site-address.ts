/** Where others find this server: for what leaves it, such as a certificate's QR code. */
export const siteAddress = (): string => process.env.PUBLIC_ADDRESS || `http://localhost:${process.env.PORT ?? 4200}`;

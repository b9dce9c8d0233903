/** Version of the saved state's form. With each new one comes a migration. */
export const version = 11;

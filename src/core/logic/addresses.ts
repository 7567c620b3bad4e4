/** Whether an address names its server. */
export const isRemotePath = (address: string): boolean => /^(https?:)?\/\//.test(address);

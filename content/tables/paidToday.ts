/** The condition that so many yuan were recharged today; whoever uses it writes its row. */
export const paidToday = (yuan: number): string => String(102_000 + yuan);

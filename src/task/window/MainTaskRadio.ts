/** Tabs of the window with the chapters. */
export const MainTaskRadio = { zx: 0, XuanShang: 1 } as const;

/** How notices that come as a text alone tell of what has worked: without a colour of their own they look like refusals. */
export const inGreen = (text: string): string => `<font color="#4ce05a">${text}</font>`;

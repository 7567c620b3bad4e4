const NUMBERS: Record<string, number> = {
    Backspace: 8,
    Tab: 9,
    Enter: 13,
    ShiftLeft: 16,
    ShiftRight: 16,
    ControlLeft: 17,
    ControlRight: 17,
    AltLeft: 18,
    AltRight: 18,
    Escape: 27,
    Space: 32,
    ArrowDown: 40,
    Semicolon: 186,
    Equal: 187,
    Comma: 188,
    Minus: 189,
    Period: 190,
    Slash: 191,
    Backquote: 192,
    Quote: 222,
};
for (let n = 0; n < 10; n++) NUMBERS[`Digit${n}`] = 48 + n;
for (let n = 0; n < 26; n++) NUMBERS[`Key${String.fromCharCode(65 + n)}`] = 65 + n;
for (let n = 1; n <= 12; n++) NUMBERS[`F${n}`] = 111 + n;

/** The number of a physical key ("KeyQ" is 81), the same on every keyboard layout; 0: the game ignores it. */
export const keyNumber = (code: string): number => NUMBERS[code] ?? 0;

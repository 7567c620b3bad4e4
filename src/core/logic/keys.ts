/** Key -> the window that it opens on desktops. */
const WINDOWS: Readonly<Record<string, number>> = {
    M: 547,
    O: 520,
    P: 591,
    I: 518,
    F: 506,
    G: 526,
    K: 545,
    N: 529,
    U: 589,
    X: 321, // as its button and the list of keys say
    J: 388,
    A: 296,
    D: 460,
    L: 241,
};
const COMMA = 188;

/** The ui type behind a key's number; 0: the key opens nothing. */
export const getUIByKey = (keyCode: number): number =>
    keyCode === COMMA ? 723 : (WINDOWS[String.fromCharCode(keyCode)] ?? 0);

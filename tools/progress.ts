/** Ms between two words: on a terminal they replace each other, in a file each has a line. */
const [OFTEN, SELDOM] = [250, 5000];

/** Says how far something is until the answered function is called; what is over in a moment isn't mentioned. */
export function showProgress(tell: () => string): () => void {
    const { stdout } = process;
    const timer = setInterval(
        () => stdout.write(stdout.isTTY ? `\r\u001b[K  ${tell()}` : `  ${tell()}\n`),
        stdout.isTTY ? OFTEN : SELDOM,
    );
    return () => {
        clearInterval(timer);
        if (stdout.isTTY) stdout.write('\r\u001b[K');
    };
}

/** A piece of text in one look; what it leaves open comes from the label. */
export interface TextRun {
    /** "\n" starts a new line. */
    text: string;
    color?: number;
    size?: number;
    bold?: boolean;
    underline?: boolean;
    /** What a tap on the run tells. */
    link?: string;
    /** Shows this picture in the line in place of the text; `size` is its height. */
    picture?: string;
}

/** The look of a label's text. */
export interface TextLook {
    size: number;
    color: number;
    bold: boolean;
    /** Width of the black line around the characters. */
    stroke: number;
    /** Room between two lines; a line is as high as its text's size. */
    lineSpacing: number;
    letterSpacing: number;
    align: 'left' | 'center' | 'right';
}

export const PLAIN: Readonly<TextLook> = {
    size: 20,
    color: 0xffffff,
    bold: false,
    stroke: 0,
    lineSpacing: 5,
    letterSpacing: 0,
    align: 'left',
};

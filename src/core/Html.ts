/*
 * Wraps texts in colour and underline tags and turns such texts into the runs that a label draws.
 * `str` builds the tagged text, `toEle` parses it, and `getHTML` does both in one go. Colours are
 * numbers of the form 0xRRGGBB until `uintToChar` writes them into a tag.
 */
import type { TextRun } from '#platform/text/TextRun';
import { numToWan1, numToWan3, numToWan5, numToWan7, numToWan8 } from './text/numbers';
import { parseRichText } from './text/richText';
import { wxReplaceDangerStr } from './text/wxReplaceDangerStr';

/** Coloured texts in the tag language of `text/richText`, and short numbers. */
export class Html {
    static readonly HTML_U = '<u>{0}</u>';
    /**
     * {0} takes the colour as text, such as the result of `uintToChar`, and {1} the content; a
     * plain number would be written in decimal.
     */
    static readonly HTML_FORMAT = '<font color="{0}">{1}</font>';

    static readonly New100 = 0xce1af5;
    /** Enough, held, reached. */
    static readonly New101 = 0x01f801;
    static readonly New102 = 0xc7a56d;
    static readonly New103 = 0xe1ce94;
    static readonly New104 = 0xaed6b1;
    static readonly New105 = 0xfcd132;
    /** Short, not reached. */
    static readonly New106 = 0xe70909;
    static readonly New107 = 0xa38d70;
    static readonly New108 = 0x4ba0de;
    static readonly New109 = 0xa6a6a6;
    static readonly New110 = 0x766b62;
    static readonly New111 = 0x958d76;
    static readonly New112 = 0xb9774b;
    static readonly New113 = 0xf7d187;
    static readonly New114 = 0xffe4c7;
    static readonly New115 = 0xb11010;
    /**
     * Black is 0, which counts as false, so a missing colour must be tested against `undefined`,
     * as `str` does.
     */
    static readonly New116 = 0x000000;
    static readonly New117 = 0x483617;
    static readonly New118 = 0xa41414;
    static readonly New119 = 0x39db15;
    static readonly New120 = 0xe1dac0;
    static readonly New121 = 0x9a805a;
    static readonly New122 = 0xf0ff45;
    static readonly New123 = 0xdedeb6;
    static readonly New124 = 0xffef97;
    static readonly New125 = 0x9d7521;
    static readonly New126 = 0xffe440;
    static readonly New131 = 0xfff1dd;
    /**
     * The same value as `New111`. Several names share a colour, so changing one leaves its twins
     * as they were.
     */
    static readonly New132 = 0x958d76;
    static readonly New133 = 0x594a35;
    static readonly New160 = 0xe1dac0;
    static readonly New161 = 0x01f801;
    static readonly New162 = 0x02afe8;
    static readonly New163 = 0xdb0bf3;
    static readonly New164 = 0xe27d07;
    static readonly New165 = 0xe70909;
    static readonly New166 = 0xffffff;
    static readonly New167 = 0xeb0000;
    static readonly New168 = 0x995c35;
    static readonly New169 = 0xebeb00;
    static readonly New170 = 0x3759bf;
    static readonly New171 = 0xbf5600;
    static readonly New172 = 0x008800;
    static readonly New173 = 0xffff00;
    static readonly New174 = 0xfb00ff;
    static readonly New201 = 0xe1dac0;
    static readonly New202 = 0xd7a53c;

    /**
     * The same function as `numToWan1`.
     */
    static readonly numToWan = numToWan1;
    static readonly numToWan1 = numToWan1;
    static readonly numToWan3 = numToWan3;
    static readonly numToWan5 = numToWan5;
    static readonly numToWan7 = numToWan7;
    static readonly numToWan8 = numToWan8;

    /** The text in a colour; `link` underlines it. What players typed must be escaped before. */
    static str(text: string | number, colour?: number, link = false, size = 0): string {
        // The underline goes inside the colour tag. Without a colour there is no such tag, and
        // `size` has no effect; with one, size 0 leaves the attribute out.
        const shown = link ? `<u>${text}</u>` : String(text);
        if (colour === undefined) return shown;
        return `<font color="${Html.uintToChar(colour)}"${size ? ` size="${size}"` : ''}>${shown}</font>`;
    }

    static getHTML(text: string | number, colour?: number, link = false): TextRun[] {
        return Html.toEle(Html.str(text, colour, link));
    }

    /** What a label shows of a rich text. */
    static toEle(text: string | null | undefined): TextRun[] {
        if (!text) return [];
        // The nbsp entities are removed, not turned into blanks, so the words around them join.
        // This happens before parsing, which therefore doesn't see them.
        return parseRichText(wxReplaceDangerStr(text).replace(/&nbsp;/gi, ''));
    }

    /**
     * Looks only for a lower-case font tag; a text that is merely underlined counts as plain.
     */
    static isHtml(text: string): boolean {
        return text.includes('<font');
    }

    /** The colour as texts write it: "#01f801". */
    static uintToChar(colour: number): string {
        // Without the padding 0x01f801 would give the five digits "1f801", and black a single "0".
        return `#${colour.toString(16).padStart(6, '0')}`;
    }
}

/** Cuts, without rounding, after so many decimals. */
function cut(value: number, decimals: number): string {
    const [whole = '0', part = ''] = plain(value).split('.');
    const kept = part.slice(0, decimals).replace(/0+$/, '');
    return kept ? `${whole}.${kept}` : whole;
}

const plain = (value: number): string => (Math.abs(value) < 1e21 ? String(value) : value.toFixed(0));

/** The number with its unit behind a "$": W ten thousand, E a hundred million, Z a million million. */
export function numToWan8(value: number): string {
    const number = Number(value) || 0;
    if (number >= 1e13) return `${number / 1e12}$Z`;
    if (number >= 1e9) return `${number / 1e8}$E`;
    if (number >= 1e5) return `${number / 1e4}$W`;
    return String(number);
}

/** A short number for picture fonts: "12.34W". */
export function numToWan7(value: number): string {
    const [number = '0', unit = ''] = numToWan8(value).split('$');
    return unit ? cut(Number(number), 2) + unit : number.replace(/(\.\d\d)\d+$/, '$1');
}

/** A short number in Chinese units, from `least` on. */
function short(value: number, least: number, decimals: number): string {
    const number = Number(value) || 0;
    const size = Math.abs(number);
    if (size >= 1e12) return `${cut(number / 1e12, decimals)}万亿`;
    if (size >= 1e8) return `${cut(number / 1e8, decimals)}亿`;
    return size >= least ? `${cut(number / 1e4, decimals)}万` : String(number);
}

/** Amounts: "12.34万". */
export const numToWan1 = (value: number): string => short(value, 1e5, 2);
/** Counts in narrow places: "12.3万". */
export const numToWan3 = (value: number): string => short(value, 1e5, 1);
/** Prices: nothing is cut off below a hundred million. */
export const numToWan5 = (value: number): string => short(value, 1e5, 4);

const ROMAN = ['', 'Ⅰ', 'Ⅱ', 'Ⅲ', 'Ⅳ', 'Ⅴ', 'Ⅵ', 'Ⅶ', 'Ⅷ', 'Ⅸ', 'Ⅹ'];

export const getNumberToRomon = (value: number): string => ROMAN[value] ?? '';

const DIGITS = '零一二三四五六七八九';
const PLACES = ['', '十', '百', '千'];
const SECTIONS = ['', '万', '亿', '万亿', '亿亿'];

/** Up to four digits: 1005 is 一千零五. */
function section(value: number): string {
    let text = '';
    let gap = false;
    for (let place = 0; value > 0; place++, value = Math.floor(value / 10)) {
        const digit = value % 10;
        if (digit) text = DIGITS[digit] + (PLACES[place] ?? '') + text;
        else if (gap) text = DIGITS[0] + text;
        gap = digit > 0;
    }
    return text;
}

/** A whole number in Chinese numerals; 10 to 19 begin with 十. */
export function SectionToChinese(value: number): string {
    let rest = Math.floor(Math.abs(value));
    if (!rest) return '零';
    let text = '';
    let isThin = false; // the section to the right has no thousands: a 零 stands between
    for (let unit = 0; rest > 0; unit++, rest = Math.floor(rest / 1e4)) {
        const part = rest % 1e4;
        if (isThin && text) text = DIGITS[0] + text;
        if (part) text = section(part) + (SECTIONS[unit] ?? '') + text;
        isThin = part < 1000 && (part > 0 || isThin);
    }
    text = text.replace(/零+/g, '零').replace(/^一十/, '十');
    return value < 0 ? `负${text}` : text;
}

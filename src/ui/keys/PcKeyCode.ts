import { keyNumber } from '#platform/keys';

/** How the keys are called that don't show a letter or digit. */
const NAMES: Readonly<Record<number, string>> = {
    8: 'Backspace',
    9: 'Tab',
    13: 'Enter',
    16: 'Shift',
    17: 'Ctrl',
    18: 'Alt',
    27: 'Esc',
    32: '空格',
    40: '↓',
    186: ';',
    187: '=',
    188: ',',
    189: '-',
    190: '.',
    191: '/',
    192: '`',
    222: "'",
};

/** The numbers of keys. */
export class PcKeyCode {
    static readonly A = 65;
    static readonly B = 66;
    static readonly C = 67;
    static readonly D = 68;
    static readonly E = 69;
    static readonly F = 70;
    static readonly G = 71;
    static readonly H = 72;
    static readonly I = 73;
    static readonly J = 74;
    static readonly K = 75;
    static readonly L = 76;
    static readonly M = 77;
    static readonly N = 78;
    static readonly O = 79;
    static readonly P = 80;
    static readonly Q = 81;
    static readonly R = 82;
    static readonly S = 83;
    static readonly T = 84;
    static readonly U = 85;
    static readonly V = 86;
    static readonly W = 87;
    static readonly X = 88;
    static readonly Y = 89;
    static readonly Z = 90;
    static readonly NUMBER_0 = 48;
    static readonly NUMBER_1 = 49;
    static readonly NUMBER_2 = 50;
    static readonly NUMBER_3 = 51;
    static readonly NUMBER_4 = 52;
    static readonly NUMBER_5 = 53;
    static readonly NUMBER_6 = 54;
    static readonly NUMBER_7 = 55;
    static readonly NUMBER_8 = 56;
    static readonly NUMBER_9 = 57;
    static readonly NUMPAD_0 = 96;
    static readonly NUMPAD_1 = 97;
    static readonly NUMPAD_2 = 98;
    static readonly NUMPAD_3 = 99;
    static readonly NUMPAD_4 = 100;
    static readonly NUMPAD_5 = 101;
    static readonly NUMPAD_6 = 102;
    static readonly NUMPAD_7 = 103;
    static readonly NUMPAD_8 = 104;
    static readonly NUMPAD_9 = 105;
    static readonly NUMPAD_MULTIPLY = 106;
    static readonly NUMPAD_ADD = 107;
    static readonly NUMPAD_ENTER = 108;
    static readonly NUMPAD_SUBTRACT = 109;
    static readonly NUMPAD_DECIMAL = 110;
    static readonly NUMPAD_DIVIDE = 111;
    static readonly F1 = 112;
    static readonly F2 = 113;
    static readonly F3 = 114;
    static readonly F4 = 115;
    static readonly F5 = 116;
    static readonly F6 = 117;
    static readonly F7 = 118;
    static readonly F8 = 119;
    static readonly F9 = 120;
    static readonly F10 = 121;
    static readonly F11 = 122;
    static readonly F12 = 123;
    static readonly F13 = 124;
    static readonly F14 = 125;
    static readonly F15 = 126;
    static readonly BACKSPACE = 8;
    static readonly TAB = 9;
    static readonly ENTER = 13;
    static readonly COMMAND = 15;
    static readonly SHIFT = 16;
    static readonly CONTROL = 17;
    static readonly ALTERNATE = 18;
    static readonly CAPS_LOCK = 20;
    static readonly NUMPAD = 21;
    static readonly ESCAPE = 27;
    static readonly SPACE = 32;
    static readonly PAGE_UP = 33;
    static readonly PAGE_DOWN = 34;
    static readonly END = 35;
    static readonly HOME = 36;
    static readonly LEFT = 37;
    static readonly UP = 38;
    static readonly RIGHT = 39;
    static readonly DOWN = 40;
    static readonly INSERT = 45;
    static readonly DELETE = 46;
    static readonly SEMICOLON = 186;
    static readonly EQUAL = 187;
    static readonly COMMA = 188;
    static readonly MINUS = 189;
    static readonly PERIOD = 190;
    static readonly SLASH = 191;
    static readonly BACKQUOTE = 192;
    static readonly LEFTBRACKET = 219;
    static readonly BACKSLASH = 220;
    static readonly RIGHTBRACKET = 221;
    /** The quote key. */
    static readonly UOTE = 222;
    // Remote controls
    static readonly RED = 16777216;
    static readonly GREEN = 16777217;
    static readonly YELLOW = 16777218;
    static readonly BLUE = 16777219;
    static readonly CHANNEL_UP = 16777220;
    static readonly CHANNEL_DOWN = 16777221;
    static readonly RECORD = 16777222;
    static readonly PLAY = 16777223;
    static readonly PAUSE = 16777224;
    static readonly STOP = 16777225;
    static readonly FAST_FORWARD = 16777226;
    static readonly REWIND = 16777227;
    static readonly SKIP_FORWARD = 16777228;
    static readonly SKIP_BACKWARD = 16777229;
    static readonly NEXT = 16777230;
    static readonly PREVIOUS = 16777231;
    static readonly LIVE = 16777232;
    static readonly LAST = 16777233;
    static readonly MENU = 16777234;
    static readonly INFO = 16777235;
    static readonly GUIDE = 16777236;
    static readonly EXIT = 16777237;
    static readonly BACK = 16777238;
    static readonly AUDIO = 16777239;
    static readonly SUBTITLE = 16777240;
    static readonly DVR = 16777241;
    static readonly VOD = 16777242;
    static readonly INPUT = 16777243;
    static readonly SETUP = 16777244;
    static readonly HELP = 16777245;
    static readonly MASTER_SHELL = 16777246;
    static readonly SEARCH = 16777247;

    /** The number of a physical key such as "KeyQ"; 0: the game ignores it. */
    static getKeyCodeByCode(name: string): number {
        return keyNumber(name);
    }

    /** What the player calls a key; "" for no key. */
    static getStrByCode(code: number): string {
        if (code >= PcKeyCode.F1 && code <= PcKeyCode.F15) return `F${code - PcKeyCode.F1 + 1}`;
        if (code >= PcKeyCode.NUMPAD_0 && code <= PcKeyCode.NUMPAD_9) return `Num${code - PcKeyCode.NUMPAD_0}`;
        return NAMES[code] ?? (/^[0-9A-Z]$/.test(String.fromCharCode(code)) ? String.fromCharCode(code) : '');
    }
}

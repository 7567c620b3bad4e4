import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import { keyNumber } from '#platform/keys';
import { UIBase } from '#ui/UIBase';

interface Shortcut {
    what: string;
    /** Of the windows whose key the player chooses: ui type # tab. */
    link?: string;
    key?: string;
}

/** The windows with a key of the player's own, as the player's data lists them: character, skills, bag, settings. */
const OWN = [
    [2, '背       包'],
    [0, '角       色'],
    [1, '技       能'],
    [3, '设       置'],
] as const;
const FIXED: readonly Shortcut[] = [
    { what: '挂       机', key: 'Z' },
    { what: '地       图', key: 'M' },
    { what: '商       铺', key: 'O' },
    { what: '拍       卖', key: 'P' },
    { what: '合       成', key: 'I' },
    { what: '行       会', key: 'F' },
    { what: '组       队', key: 'G' },
    { what: '装       扮', key: 'K' },
    { what: '排       行', key: 'N' },
    { what: '打       造', key: 'U' },
    { what: '图       录', key: 'D' },
    { what: '天       工', key: 'X' },
    { what: '阵       法', key: 'L' },
    { what: '阵       营', key: ',' },
    { what: '淬       体', key: 'J' },
    { what: '宠物面板', key: 'A' },
    { what: '模式切换', key: 'H' },
    { what: '关闭界面', key: 'Esc' },
    { what: '返回创角', key: 'Alt+X' },
];
/** Letters that no fixed key takes; those of the skill bar are left alone, too. */
const FREE = [...'BCSVY'];

class KeyCell extends skinned(ItemRenderer<Shortcut>, 'SystemSet_keySkin.list_keys') {
    protected override dataChanged(): void {
        const { what = '', link, key } = this.data ?? {};
        this.txt_what.text = Lang.get(what);
        this.img_own.visible = link !== undefined;
        this.txt_key.text = key ?? String.fromCharCode(gd.player.getCustomShortCutkeyByUIType(link ?? ''));
    }
}

class LetterCell extends skinned(ItemRenderer<string>, 'SystemSet_keySkin.list_letters') {
    protected override dataChanged(): void {
        this.txt_letter.text = this.data ?? '';
    }
}

/** The keys of a keyboard. */
export class SystemSet_key extends skinned(UIBase, 'SystemSet_keySkin') {
    private chosen: Shortcut | null = null;

    override myCreated(): void {
        super.myCreated();
        this.list_keys.itemRenderer = KeyCell;
        this.list_letters.itemRenderer = LetterCell;
        this.list_letters.items = FREE;
        this.hold(this.list_keys.onItemTap(shortcut => this.choose(shortcut as Shortcut)));
        this.hold(this.list_letters.onItemTap(letter => this.take(String(letter))));
        this.addAutoEventListener(() => this.choose(null), this.btn_closeChoice);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player);
        this.choose(null);
        this.showKeys();
    }

    override update(id: number): void {
        if (id === Notif.customKeysChanged || id === Notif.shortcutKeysChanged) this.redraw(this.showKeys);
    }

    private showKeys(): void {
        const links = gd.player.customShortCutkeyUItypes;
        this.list_keys.items = [...OWN.map(([index, what]) => ({ what, link: links[index] })), ...FIXED];
    }

    /** Offers the letters for one of the player's own keys. */
    private choose(shortcut: Shortcut | null): void {
        this.chosen = shortcut?.link ? shortcut : null;
        this.grp_choice.visible = this.chosen !== null;
        this.txt_choice.text = Lang.get('选择“{0}”的按键', (shortcut?.what ?? '').replace(/ /g, ''));
    }

    private take(letter: string): void {
        if (this.chosen?.link) gd.player.changeCustomShortCutkey(this.chosen.link, keyNumber(`Key${letter}`));
        this.choose(null);
    }
}

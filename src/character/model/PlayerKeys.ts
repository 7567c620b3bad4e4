import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import type { In, RoleSetting, ShortcutKey } from '#core/contracts/messages';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { LocalCache } from '#core/LocalCache';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { UIData } from '#core/UIData';
import { writeSetting } from '#core/writeSetting';
import type { Long } from '#net/messages/Long';
import { clock } from '#platform/clock';
import { keyNumber } from '#platform/keys';
import type { ArpgFirstPlayerAI } from '#world/ai/ArpgFirstPlayerAI';
import { registry } from '#world/ai/registry';
import { pickupRow } from './pickupRow';
import { RefinedEquipment } from './RefinedEquipment';
import { RolePopRadio } from './RolePopRadio';

const [SKILL, THING] = [1, 2];
/** Settings that more than windows follow. */
const [SMELTING, SUPER_FIGHT] = [2006, 1178];
const GROUP_COOLDOWN = 7;
const ASKS_COUNT = 329;
const COUNT_WINDOW = 366;
const LETTERS = ['KeyQ', 'KeyW', 'KeyE', 'KeyR', 'KeyT'];
const DIGITS = [1, 2, 3, 4, 5, 6, 7].map(digit => `Digit${digit}`);
const FUNCTIONS = [1, 2, 3, 4, 5, 6, 7].map(key => `F${key}`);
const codes = (keys: readonly string[]): number[] => keys.map(keyNumber);
/** The windows whose key the player may choose (ui type # tab), and the key that each begins with. */
const WINDOW_KEYS: Record<string, string> = {
    '501#0': 'KeyC',
    [`501#${RolePopRadio.jn}`]: 'KeyV',
    '541#0': 'KeyB',
    '579#0': 'KeyS',
};
const KEPT_KEYS = 'windowKeys';

/** Settings and shortcut keys as the server keeps them: a change is asked for, and shows when the server has answered. */
export abstract class PlayerKeys extends RefinedEquipment {
    settingDic: Dict<RoleSetting> = {};
    handyKeys: ShortcutKey[] = [];
    /** Item -> the desktop key that it lies on. */
    itemKeys: Dict<number> = {};
    mSkillHandKeysArr: ShortcutKey[] = [];
    mSkillHandDic: Dict<ShortcutKey> = {};
    handyCount = 14;
    mSkillHandCount = 9;
    mSkillHandKeyStartIndex = 20;
    /** The bottom bar has not built its skill keys yet. */
    isfirstHandyKey = true;
    handItemKeys = codes([...LETTERS, ...DIGITS, ...FUNCTIONS]);
    keysindex = codes([...DIGITS, ...FUNCTIONS, ...LETTERS]);
    readonly customShortCutkeyUItypes = Object.keys(WINDOW_KEYS);
    /** Key code -> the window that it opens. */
    customShortCutkeyDic: Dict<string> = Object.fromEntries(
        Object.entries(WINDOW_KEYS).map(([link, key]) => [keyNumber(key), link]),
    );
    /** Cool-down group of items -> its end in ms of the server's time. */
    itemGroupCdDic: Dict<number> = {};

    getSettingValue(id: number): RoleSetting | undefined {
        return this.settingDic[id];
    }

    getSetState(id: number): boolean | null {
        return this.settingDic[id]?.state ?? null;
    }

    setRoleSettingInfo(record: In<8025>): void {
        this.settingDic = Object.fromEntries(record.flatMap(setting => (setting ? [[setting.id, setting]] : [])));
        gd.bag.autoRonglianBoo = Boolean(this.getSetState(SMELTING));
        gd.setting.beginAnew();
    }

    changeRoleSettingInfo(record: RoleSetting): void {
        const before = this.settingDic[record.id];
        this.settingDic[record.id] = record;
        if (record.id === SMELTING) gd.bag.autoRonglianBoo = record.state;
        this.sendNotif(Notif.settingChanged, record.id);
        if (record.id !== SUPER_FIGHT || (before?.state === record.state && before.value === record.value)) return;
        gd.setting.stopcheck();
        gd.setting.clearMapGuaji();
        gd.setting.checkSuperGuajia();
    }

    checkPinkuUp(itemId = 0): boolean {
        return this.dropSetting(itemId)?.state ?? true;
    }

    checkShowDropName(itemId = 0): boolean {
        return this.dropSetting(itemId)?.state1 ?? true;
    }

    /** Switches off what the role has outgrown; what it had outgrown `before` is as the player has set it since. */
    checkPickupLevel(before: readonly number[] = []): void {
        for (const id of this.outgrownPickups())
            if (!before.includes(id)) writeSetting(id, { state: false, state1: false });
    }

    /** The settings of drops that nobody of this level wants any more. */
    protected outgrownPickups(): number[] {
        const rows = Object.values(cm.pickup).flatMap(kind => Object.values(kind));
        return rows.flatMap(({ id, noCondtion }) => (noCondtion && Logic.checkCondition(noCondtion) ? [id] : []));
    }

    /** How far around the own cell drops are taken, too. */
    getShiQuFanWei(): number {
        if (gd.group.myTeam || cm.map[gd.map.curMapId]?.shiquxianzhi) return 0;
        return gd.privilege.pickup || 0;
    }

    sethandyKeys(record: In<8033>): void {
        const known = new Map(record.flatMap(key => (key ? [[key.index, key]] : [])));
        const bar = (from: number, count: number): ShortcutKey[] =>
            Array.from({ length: count }, (_, i) => known.get(from + i) ?? { index: from + i, type: 0, param: 0 });
        this.itemKeys = {};
        if (Capability.mobileUI) {
            this.mSkillHandKeysArr = bar(this.mSkillHandKeyStartIndex, this.mSkillHandCount);
            this.mSkillHandDic = Object.fromEntries(this.mSkillHandKeysArr.map(key => [key.index, key]));
        } else {
            this.handyKeys = bar(0, this.handyCount);
            for (const { index, type, param } of this.handyKeys) if (type === THING) this.itemKeys[param] = index;
        }
        const kept = LocalCache.getInstance().get(KEPT_KEYS);
        if (kept) this.customShortCutkeyDic = kept as Dict<string>;
        this.sendNotif(Notif.shortcutKeysChanged);
    }

    /** Uses what lies in a quick-use slot, or more of what ran out there. */
    useHandItem(n: number): void {
        const { handItems, usedUpItems, handItemGridStartIndex: first } = gd.bag;
        const item = handItems[first + n];
        const itemId = item?.itemId ?? usedUpItems[first + n];
        if (itemId) this.useThing(itemId, item?.lid);
    }

    /** Does what lies on a key: casts its skill or uses its item. */
    usehandyKey(index: number): void {
        const { type, param = 0 } = this.mSkillHandDic[index] ?? this.handyKeys[index] ?? {};
        const ai = registry.own?._entityAI as Partial<ArpgFirstPlayerAI> | null | undefined;
        if (type === SKILL) ai?.WaiuseSkill?.(param);
        else if (type === THING) this.useThing(param);
    }

    checkCustomShortCutKey(keyCode: number): boolean {
        const link = this.customShortCutkeyDic[keyCode];
        if (link) Logic.checkLinkOpen(link);
        return Boolean(link);
    }

    getCustomShortCutkeyByUIType(link: string): number {
        const found = Object.entries(this.customShortCutkeyDic).find(([, text]) => text === link);
        return Number(found?.[0] ?? 0);
    }

    /** Gives a window another key; the window that had it gets the old one. */
    changeCustomShortCutkey(link: string, keyCode: number): void {
        const { [keyCode]: other, ...keys } = this.customShortCutkeyDic;
        const before = this.getCustomShortCutkeyByUIType(link);
        delete keys[before];
        if (other && other !== link) keys[before] = other;
        this.customShortCutkeyDic = { ...keys, [keyCode]: link };
        LocalCache.getInstance().set(KEPT_KEYS, this.customShortCutkeyDic);
        this.sendNotif(Notif.customKeysChanged);
    }

    updateCdTime(record: In<8068>): void {
        const groups = record.flatMap(entry => (entry?.type === GROUP_COOLDOWN ? [entry] : []));
        for (const { key, endTime } of groups) this.itemGroupCdDic[key.toString()] = endTime.toNumber();
        if (groups.length) this.sendNotif(Notif.itemGroupCooldowns);
    }

    private useThing(itemId: number, lid?: Long): void {
        if ((gd.bag.itemCDs[itemId] ?? 0) > clock.now) return;
        if (!lid && !gd.bag.getCount(itemId, true)) gd.store.offerMore(itemId);
        else if (cm.item[itemId]?.[ITEM.useType] === ASKS_COUNT) uim.show(COUNT_WINDOW, new UIData(itemId));
        else gd.bag.sendReqUseItem(1, itemId, 0, lid);
    }

    /** What the player has set for drops of an item's kind. */
    private dropSetting(itemId: number): RoleSetting | undefined {
        const item = cm.item[itemId];
        return item && this.settingDic[pickupRow(item)?.id ?? 0];
    }
}

import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import type { In, RoleSetting, ShortcutKey } from '#core/contracts/messages';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { UIData } from '#core/UIData';
import { RoleModel } from '#net/messages/groups/RoleModel';
import { clock } from '#platform/clock';
import { keyNumber } from '#platform/keys';
import { pickupSetting } from './pickupSetting';
import { WornEquipment } from './WornEquipment';

const SKILL = 1;
const ITEM_KEY = 2;
const GROUP_COOLDOWN = 7;
const ASKS_COUNT = 329;
const COUNT_WINDOW = 366;
const LETTERS = ['KeyQ', 'KeyW', 'KeyE', 'KeyR', 'KeyT'];
const DIGITS = [1, 2, 3, 4, 5, 6, 7].map(digit => `Digit${digit}`);
const FUNCTIONS = [1, 2, 3, 4, 5, 6, 7].map(key => `F${key}`);
const codes = (keys: readonly string[]): number[] => keys.map(keyNumber);
/** The windows that have a key of their own, and the key that each begins with. */
const WINDOW_KEYS: Record<string, string> = { '501#0': 'KeyC', '501#3': 'KeyV', '541#0': 'KeyB', '579#0': 'KeyO' };

/** Settings and shortcut keys as the server keeps them: a change is asked for, and shows when the server has answered. */
export abstract class PlayerKeys extends WornEquipment {
    settingDic: Dict<RoleSetting> = {};
    handyKeys: ShortcutKey[] = [];
    /** Item -> the desktop key that it lies on. */
    itemKeys: Dict<number> = {};
    mSkillHandKeysArr: ShortcutKey[] = [];
    mSkillHandDic: Dict<ShortcutKey> = {};
    handyCount = 14;
    mSkillHandCount = 9;
    mSkillHandKeyStartIndex = 20;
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
        for (const setting of record) if (setting) this.settingDic[setting.id] = setting;
    }

    changeRoleSettingInfo(record: RoleSetting): void {
        this.settingDic[record.id] = record;
        this.sendNotif(Notif.settingChanged, record.id);
    }

    checkPinkuUp(itemId = 0): boolean {
        return this.settingDic[pickupSetting(itemId)]?.state1 ?? true;
    }

    checkShowDropName(itemId = 0): boolean {
        return this.settingDic[pickupSetting(itemId)]?.state ?? true;
    }

    /** Switches off what the role has outgrown. */
    checkPickupLevel(): void {
        for (const rows of Object.values(cm.pickup)) {
            for (const { id, noCondtion } of Object.values(rows)) {
                if (noCondtion && Logic.checkCondition(noCondtion)) RoleModel.ins().send23(id, 0, 0, -1, -1);
            }
        }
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
            for (const { index, type, param } of this.handyKeys) if (type === ITEM_KEY) this.itemKeys[param] = index;
        }
        this.sendNotif(Notif.shortcutKeysChanged);
    }

    useHandItem(n: number): void {
        const item = gd.bag.handItems[gd.bag.handItemGridStartIndex + n];
        if (!item || (gd.bag.itemCDs[item.itemId] ?? 0) > clock.now) return;
        if (cm.item[item.itemId]?.[ITEM.useType] === ASKS_COUNT) uim.show(COUNT_WINDOW, new UIData(item.itemId));
        else gd.bag.sendReqUseItem(1, item.itemId, 0, item.lid);
    }

    /** Does what lies on a key: casts its skill or uses its item. */
    usehandyKey(index: number): void {
        const key = this.mSkillHandDic[index] ?? this.handyKeys[index];
        if (key?.type === SKILL) gd.skill.arpgNextSkill = key.param;
        else if (key?.type === ITEM_KEY) gd.bag.sendReqUseItem(1, key.param);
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

    updateCdTime(record: In<8068>): void {
        const groups = record.flatMap(entry => (entry?.type === GROUP_COOLDOWN ? [entry] : []));
        for (const { key, endTime } of groups) this.itemGroupCdDic[key.toString()] = endTime.toNumber();
        if (groups.length) this.sendNotif(Notif.itemGroupCooldowns);
    }
}

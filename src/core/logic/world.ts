import { Capability } from '../Capability';
import { cm } from '../cm';
import type { Long } from '../contracts/messages';
import type { UIData } from '../contracts/types';
import { gd } from '../gd';
import { globalText } from '../globalValue';
import { Html } from '../Html';
import { uim } from '../late';
import { madeOf } from '../madeOf';
import { Notif } from '../Notif';
import { Setting } from '../registries/Setting';
import { readNumbers } from '../text/lists';
import { writeSetting } from '../writeSetting';

const RED_NAMES = 34902;
const ATTACK_FACTORS = 39510;
const FIGHT_MAPS: readonly number[] = [121316, 160157];
const NEW_PLAYER = 1202;
const WELCOME = 593;
const RELIVE = 992;
const TASK_VIEW = 216;
const BOSS_TIP = 224;

const startMaps = madeOf(
    'qudaogame',
    table => new Set(Object.values(table).map(({ initial }) => Number(initial.split('#')[0]))),
);

/** Whether a map is the start of a channel's own game. */
export function isQuDaoGameMap(mapId: number | null | undefined): boolean {
    return Boolean(mapId) && startMaps().has(Number(mapId));
}

/** New players are welcomed; for others the main task goes on. */
export function enterCheckNewPlayer(): void {
    const isNew = Boolean(gd.player.settingDic[NEW_PLAYER]?.state);
    Capability.isNewPlayer = isNew;
    const { currentMainTask } = gd.task;
    if (isNew) {
        writeSetting(NEW_PLAYER, { state: false, state1: false, value: 0 });
        gd.task.sendNotif(Notif.taskListChanged, currentMainTask ?? undefined);
        uim.show(WELCOME);
    } else {
        gd.player.waitToStart = false;
        if (!gd.player.getSetState(Setting.superFight)) gd.task.goOn();
    }
}

export function showReliveDialog(data: UIData): void {
    uim.show(RELIVE, data);
    uim.hide(TASK_VIEW);
    if (uim.getUI(BOSS_TIP)) uim.hide(BOSS_TIP);
    gd.player.sendNotif(Notif.reliveDialogToggled, false);
}

export function hideReliveDialog(): void {
    uim.hide(RELIVE);
    uim.show(TASK_VIEW);
    gd.player.sendNotif(Notif.reliveDialogToggled, true);
}

/** On maps with circles to seize: 1 inside the circle of an NPC, 0 outside all; 2 on any other map. */
export function checkRoundPos(gridX: number, gridY: number): { state: number; npcId: number } {
    const result = { state: 2, npcId: 0 };
    if (!FIGHT_MAPS.includes(gd.map.curMapId)) return result;
    for (const { id, pointx, pointy, big } of Object.values(cm.kuafuduoqiNpc)) {
        if ((gridX - pointx) ** 2 + (gridY - pointy) ** 2 < big ** 2) return { state: 1, npcId: id };
        Object.assign(result, { state: 0, npcId: id });
    }
    return result;
}

/** The name's colour of somebody who has killed others. */
export function getColorByPunishmentNum(value: number, flag: boolean): number {
    if (cm.map[gd.map.curMapId]?.noHongMing === 1) return Html.New166;
    const [yellow = 0, red = 0] = readNumbers(globalText(RED_NAMES));
    if (value >= red) return Html.New167;
    if (flag) return Html.New168;
    return value >= yellow ? Html.New169 : Html.New166;
}

/** The colour of a player's name: friends of the own guild in green, others by what they have done. */
export function getColorByUnionId(unionId: Long | null, punishmentNum: number, criminal: boolean): number {
    const colour = getColorByPunishmentNum(punishmentNum, criminal);
    const own = gd.player.unionid;
    const isFriend = own !== null && unionId !== null && String(own) !== '0' && String(own) === String(unionId);
    return colour === Html.New166 && isFriend ? Html.New101 : colour;
}

/** Ms between two attacks. */
export function calculateAttIntval(attackSpeed: number, career: number): number {
    const factor = readNumbers(globalText(ATTACK_FACTORS))[career - 1] ?? Number.NaN;
    return Math.round((1000 / ((attackSpeed * factor) / 10_000 + 1000)) * 1000) || 100;
}

import { CallBack3 } from '#core/CallBack3';
import { cm } from '#core/cm';
import type { In, Long } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { late, uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { escapeText } from '#core/text/richText';
import { UIData } from '#core/UIData';
import { FriendModel } from '#net/messages/groups/FriendModel';
import { GroupModel } from '#net/messages/groups/GroupModel';

/* What reminders ask the player. */

const BUY_POTIONS = 174;
const WELFARE = 193;
const TREASURE_GROUND = 2801;
const PRIVILEGES = 237;
const STORE_SC = 0;
const TEAM = { agree: 1, refuse: 2 } as const;
const FRIEND = { agree: 0, refuse: 1 } as const;
/** Tab of the guild's window with its activities, and the treasure ground among them. */
const [ACTIVITIES, GROUND] = [2, 2];

/** Runs one thing when the player agrees, and another one when he refuses. */
const answered = (agreed: () => void, refused?: () => void): CallBack3 =>
    new CallBack3((answer: number) => {
        if (late.AlertDialog.isAgreed(answer)) agreed();
        else if (answer === late.AlertDialog.CANCEL) refused?.();
    });

/** Asks about an alert of the table, and acts when the player agrees. */
export const askById = (id: number, agreed: () => void, values?: (string | number)[]): void =>
    void late.AlertDialog.showAlertById(id, answered(agreed), values);

export function askToJoin({ playerName, groupId }: NonNullable<In<101016>[number]>): void {
    const answer = (kind: number) => () => GroupModel.ins().send15(kind, groupId);
    late.AlertDialog.showAlert(
        Lang.get('玩家{0}邀请你加入队伍，是否同意？', escapeText(playerName)),
        '',
        [Lang.get('拒绝'), Lang.get('同意')],
        answered(answer(TEAM.agree), answer(TEAM.refuse)),
    );
}

/** The answer goes to the one that the question named, whoever applies meanwhile. */
export function askAboutFriend({ name, uid }: { name: string; uid: Long }): void {
    const answer = (kind: number) => () => FriendModel.ins().send7(kind, uid);
    late.AlertDialog.showAlert(
        Lang.get('{0}想要添加你为好友', escapeText(name)),
        '',
        [Lang.get('拒绝添加'), Lang.get('加为好友')],
        answered(answer(FRIEND.agree), answer(FRIEND.refuse)),
    );
}

/** Potions are used up. */
export function askToBuy(callback: (answer: number) => void): void {
    late.AlertDialog.showAlertById(BUY_POTIONS, new CallBack3(callback));
    gd.setting.showBuyYaoRemind = false;
}

export const openStore = (): void => void uim.show(UIType.StorePop, new UIData(undefined, STORE_SC));

/** Rewards of an instance wait. */
export function askAboutWelfare(instanceId: number): void {
    const row = cm.duplicate[instanceId];
    if (row) late.AlertDialog.showAlertById(WELFARE, null, [row.tips]);
}

/** A privilege has ended. */
export const askToRenew = (alert: number): void => askById(alert, () => void uim.show(PRIVILEGES));

export function askAboutGround(): void {
    late.AlertDialog.showAlert(
        Lang.getId(TREASURE_GROUND),
        Lang.get('提示'),
        [Lang.get('取消'), Lang.get('确定')],
        answered(() => uim.showOrHide(UIType.UnionPop, new UIData(undefined, ACTIVITIES, GROUND))),
    );
}

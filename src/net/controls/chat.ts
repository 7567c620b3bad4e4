/*
 * Takes chat lines, details of other players, server notices and letters. Chat goes to `gd.chat`,
 * except for pulled old lines, which `oldLines` takes over; notices are shown at once or handed to
 * the reconnection. Each change to the letters is stored in `gd.email` before both of the
 * `gd.angler` checks run.
 */
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { late, ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { VekGame } from '#core/VekGame';
import { oldLines } from './oldLines';
import type { Takers } from './Takers';

/** What people say, and who they are. */
export const ChatControl: Takers = {
    6004: message => {
        // A message for which `checkMesg` returns true is dropped here.
        if (!gd.chat.checkMesg(message)) gd.chat.onRecivedMsg(message);
    },
    6007: player => {
        const { from, LookUnion } = gd.chat;
        // Details are used only if the look began from 1 or 3 and `LookUnion` is off. Otherwise
        // the answer is dropped before `otherPlayer` changes.
        if ((from !== LookFrom.chat_menu && from !== LookFrom.rank_btn) || LookUnion) return;
        gd.player.otherPlayer = player;
        gd.player.setOtherPlayerEquip(player.equipItemBeanList);
        gd.player.setOtherPlayerLingGen(player.lingGenInfoBean);
        uim.show(from === LookFrom.chat_menu ? UIType.OtherRolePop : UIType.OtherRolePopByRank);
    },
    6008: data => gd.chat.onRecivedAnnouce(data),
    // The lines arrive newest first and are turned round. `filter` makes a new array, so `reverse`
    // leaves the message itself untouched.
    6010: ({ pulledMsgs }) => oldLines.add(pulledMsgs.filter(message => message !== null).reverse()),
    6013: data => gd.chat.removeMsg(data),
    6016: data => gd.chat.storageFindPrivateChatRoleInfo(data),
    6018: data => gd.chat.updatePrivateChatHistoryData(data),
    6019: count => {
        gd.chat.platformShareNum = count;
        gd.chat.sendNotif(Notif.shareCountChanged);
        gd.angler.sendNotif(Notif.redDotsChanged);
    },
    43023: data => gd.chat.onRecivedAnnouce2(data),
};

/** The server's word to the player. */
export const NoticeControl: Takers = {
    7001: texts => ncm.show(texts),
    7002: refused,
    7003: refused,
    7004: text => {
        late.AlertDialog.showAlert(text, Lang.get('提示'), [Lang.get('确定')], null, true);
    },
};

/** Whoever is refused on the way back into the game stands in a world that no longer answers. */
function refused(text: string): void {
    // Read at each refusal, because the same message means something else once the player is
    // inside.
    const { reconnecting } = VekGame.Instance;
    if (reconnecting.isAtDoor) reconnecting.refused(text);
    else ncm.err(text);
}

/** Letters. */
export const EmailControl: Takers = {
    36002: data => {
        gd.email.updateEmailInfo(data);
        gd.angler.checkEmailRead();
        gd.angler.checkBaoDianRead();
    },
    36004: data => {
        gd.email.changeEmailInfo(data);
        gd.angler.checkEmailRead();
        gd.angler.checkBaoDianRead();
    },
    36007: data => {
        gd.email.removeEmail(data);
        gd.angler.checkEmailRead();
        gd.angler.checkBaoDianRead();
    },
};

/** From where the player looked at somebody: the values of `from` of `gd.chat`. */
const LookFrom = { rank: 0, chat_menu: 1, rank_look: 2, rank_btn: 3 } as const;

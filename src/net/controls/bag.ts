/*
 * Takes the server's answers about the bag, storage and item use, by message number, and hands
 * them to the models in `gd`, mostly `gd.bag`. The handlers keep no state of their own: results
 * live in the models, and windows learn of them through notifications. Where a handler also calls
 * `gd.angler`, the model is updated first, so that the check sees the new state.
 */
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { UIData } from '#core/UIData';
import { RoleModel } from '../messages/groups/RoleModel';
import type { Takers } from './Takers';

/** The bag, the warehouse and what using items brings. */
export const BagControl: Takers = {
    10002: data => {
        gd.bag.setBagInfo(data);
        gd.angler.checkAllAngler();
    },
    10003: data => {
        // Reason 481 gives `[false, true]`: the gain stays unshown, but equipment is still
        // checked. Reason 1 has no entry and falls back to `[true, true]`.
        const [showsGain, checksEquipment] = QUIET_CHANGES[data.action] ?? [true, true];
        gd.bag.change(data, showsGain, checksEquipment);
        gd.angler.checkAllAngler();
    },
    10005: item => {
        gd.bag.sendNotif(Notif.itemUsed, item);
        if (item === CALL_FOR_HELP) {
            ncm.err(Lang.get('求助请求已发出，请等待阵营盟友支援！'), getCol(TextStyle.good));
            RoleModel.ins().send67();
        }
        gd.bag.showUseOverEffect(item);
    },
    10008: data => {
        gd.bag.changeAddCount(data);
        gd.angler.checkAllAngler();
    },
    10012: marks => {
        // Empty entries are skipped. Marks are merged by `globalId`, so an item that the message
        // leaves out keeps its earlier mark.
        for (const mark of marks) if (mark) gd.inst.itemUseMark[mark.globalId] = mark.useNum;
        gd.inst.sendNotif(Notif.itemUseMarksChanged, marks);
    },
    10015: reward => {
        // A later reward for the same item replaces the earlier one.
        gd.bag.boxReward[reward.itemId] = reward;
    },
    10018: data => gd.bag.sendNotif(Notif.chooseUseCountArrived, data),
    10022: data => gd.bag.storageInfo(data),
    10023: data => gd.bag.updateStorage(data),
    10027: data => gd.bag.updateStorageGridCount(data),
    10030: data => gd.bag.tradeItemChange(data),
    10031: data => gd.bag.showLack(data),
    10037: data => gd.bag.updateRecycleLog(data),
    10040: data => gd.bag.updateExchange(data),
    10041: box => {
        // If the dialog is found, the box reaches it as a notification; otherwise the window is
        // shown with the box as its data.
        if (uim.getUI(UIType.BagRandomBoxDialogPop)) gd.bag.sendNotif(Notif.bagExchangeRecord, box);
        else uim.show(UIType.BagRandomBoxDialogPop, new UIData(box));
    },
    10042: data => gd.bag.changeKillmonster(data),
    10045: data => gd.player.destroyMxs(data),
    10047: data => {
        gd.bag.playGold = data;
    },
    10053: data => gd.zanZhu.updateRMBInfoMessage(data),
    10055: data => gd.zanZhu.updateRMBExchangeMessage(data),
    10060: data => {
        // The model comes first, because the listeners of the notification carry no data with them
        // and have to read it there.
        gd.chongWuEquip.updatePetEquipInfo(data);
        gd.chongWuEquip.sendNotif(Notif.petEquipChanged);
    },
    10061: data => gd.bag.setItemUseCount(data),
    10062: data => gd.bag.updateItemUseCount(data),
    10063: data => gd.chongWuEquip.initPetEquipInfo(data),
    72002: data => gd.bag.checkLuoyangDeliver(data),
    207002: data => gd.bag.sendNotif(Notif.boxDrawResult, data),
};

/** Why the bag changed -> whether gains are shown, and whether new equipment is tried on; any other reason: both. */
const QUIET_CHANGES: Dict<[showsGain: boolean, checksEquipment: boolean]> = {
    27: [false, false],
    141: [false, false],
    142: [false, false],
    481: [false, true],
    1018: [false, false],
};
/** The item that calls the own camp for help. */
const CALL_FOR_HELP = 8574;

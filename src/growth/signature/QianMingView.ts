/*
 * Shows worn gear by groups beside the list of signatures, and puts the chosen signature on the
 * chosen piece. Cells and data objects report changes through `update`, which redraws by
 * `updateInfo`; that settles the position first and then the signature for it. Both choices are
 * kept as ids and looked up again at each drawing, since the lists are built anew. Replacing a
 * signature takes two requests with a server record between them, and `waiting` carries the intent
 * across.
 */
import { cm } from '#core/cm';
import { quickGetItem } from '#core/costs/quickGetItem';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { vertical } from '#kit/layouts';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import { EquipsignsysModel } from '#net/messages/groups/EquipsignsysModel';
import { UIBase } from '#ui/UIBase';
import { attributesIn } from '../shared/attributes';
import { QianMingEquipItem, QianMingItem, type Signature, type SlotEntry, type SlotGroup } from './signatureCells';

/** Tips of pieces that come from here show their signatures. */
const SIGNED = 13;
/**
 * The style that colours the attribute lines.
 */
const BONUS = 50;

/** Puts champions' signatures on worn gear. */
export class QianMingView extends skinned(UIBase, 'QianMingSkin') {
    /** The row of the chosen position; 0: none. */
    private slotId = 0;
    /** The place of the open group. */
    private open = 0;
    /** The signature that the player has chosen; 0: that of the position, or the first one. */
    private signatureId = 0;
    /** The item of the chosen signature, if the player has none yet and can get one. */
    private wanted = 0;
    /** A signature that goes on as soon as the old one is off. */
    private waiting: { position: number; signature: number } | null = null;

    override myCreated(): void {
        super.myCreated();
        this.grp_left.itemRenderer = QianMingEquipItem;
        this.grp_left.layout = vertical({ gap: 6 });
        this.list_qianming.itemRenderer = QianMingItem;
        const signatures = this.list_qianming as List<Signature>;
        // The tap hands over the row's id, not its place in the list, because the order changes as
        // soon as a signature becomes usable.
        this.hold(signatures.onItemTap(({ row }) => this.chooseSignature(row.id)));
        this.addAutoEventListener(this.inlay, this.btn_xiangqian);
        this.addAutoEventListener(() => quickGetItem(this.wanted), this.btn_get);
    }

    override refr(): void {
        super.refr();
        // The choice of a piece is sent through `gd.bag`, the change of signatures through
        // `gd.qianming`. Without these bindings the page would not follow them.
        this.bindSubject(gd.player, gd.bag, gd.qianming);
        // Each opening starts afresh: the first worn piece, its own signature, and no exchange
        // left over from before.
        this.slotId = this.signatureId = 0;
        this.waiting = null;
        this.updateInfo();
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.signatureEntryChosen) {
            this.slotId = (data as SlotEntry | undefined)?.cfg.id ?? 0;
            // Another position starts with no choice, so that the signature it carries is shown.
            // This also drops an exchange that was under way for the position before.
            this.chooseSignature(0);
        } else if (id === Notif.signaturesChanged) {
            // `gd.qianming` has filled its lookups before it sends this, so the exchange can go on
            // at once by what they now say.
            this.redraw(this.updateInfo);
            this.finishInlay();
        } else if (id === Notif.equipChanged) this.redraw(this.updateInfo);
    }

    /** Shows the worn gear by groups, and the signatures for the chosen piece. */
    updateInfo(): void {
        const groups = this.slotGroups();
        const entries = groups.flatMap(({ curList }) => curList);
        // When the chosen piece has been taken off, the first worn one takes its place. With
        // nothing worn, `slot` stays undefined and the id becomes 0.
        const slot = entries.find(({ cfg }) => cfg.id === this.slotId) ?? entries[0];
        this.slotId = slot?.cfg.id ?? 0;
        // The search goes by object identity, which works because `entries` holds the very objects
        // of the groups. Groups without the chosen piece get -1 and are drawn closed.
        this.grp_left.items = groups.map(group => ({ ...group, chosen: slot ? group.curList.indexOf(slot) : -1 }));
        const open = groups.findIndex(({ curList }) => slot && curList.includes(slot));
        if (open !== this.open) this.grp_left.reveal(open); // the group that was open has closed
        this.open = open;
        this.showSignatures(slot);
    }

    private slotGroups(): Omit<SlotGroup, 'chosen'>[] {
        return Object.values(cm.qianmingbuwei).flatMap(rows => {
            const [first] = rows;
            // The first row speaks for its group: its condition decides whether the group appears,
            // and its `pagename` is the title.
            if (!first || !Logic.checkCondition(first.condition)) return [];
            const curList = rows.flatMap((cfg): SlotEntry[] => {
                const worn = gd.player.getEquipByPos(cfg.equiptype);
                // The mark goes on a clone, so the player's own record keeps its `from`. A group
                // where nothing is worn still appears, with an empty list.
                return worn ? [{ cfg, equipItem: Object.assign(gd.forge.cloneEquip(worn), { from: SIGNED }) }] : [];
            });
            return [{ name: first.pagename, curList }];
        });
    }

    /** Those that the player has come first. */
    private showSignatures(slot: SlotEntry | undefined): void {
        // `qianMingRed` is taken off its object here, which is why it is called with `gd.qianming`
        // below.
        const { curQianMingInfo, qianMingInfoDic, qianMingRed } = gd.qianming;
        const carried = qianMingInfoDic[slot?.cfg.equiptype ?? 0] ?? 0;
        const active = curQianMingInfo?.activiedList ?? [];
        // The list stays empty while there is no record or no worn piece. Otherwise usable
        // signatures come first, each part by id: if only 2 of 1, 2 and 3 is usable, the order is
        // 2, 1, 3.
        const signatures = (curQianMingInfo && slot ? Object.values(cm.qianming) : [])
            .map(
                (row): Signature => ({
                    row,
                    isActived: active.includes(row.id),
                    curEquipIsHasQianMing: carried > 0,
                }),
            )
            .sort((a, b) => Number(b.isActived) - Number(a.isActived) || a.row.id - b.row.id);
        // The player's own choice goes before the signature on the position; if neither is found,
        // the first of the list is taken.
        const wanted = this.signatureId || carried;
        const chosen = signatures.find(({ row }) => row.id === wanted) ?? signatures[0];
        this.list_qianming.items = signatures;
        this.list_qianming.selectedIndex = chosen ? signatures.indexOf(chosen) : -1;
        // What is shown becomes the choice, so the button acts on the signature the player sees.
        // It then lasts through redraws until another choice or another position.
        this.signatureId = chosen?.row.id ?? 0;
        this.equip_item.data = slot?.equipItem ?? null;
        const isActived = chosen?.isActived === true;
        this.qianming_item.data = chosen && isActived ? GridFactory.createItemGridVo(chosen.row.itemid, null, 1) : null;
        // Hidden for a signature that cannot be used yet and for the one the position already
        // carries.
        this.btn_xiangqian.visible = isActived && carried !== this.signatureId;
        // The dot appears only on a bare position, and only while some usable signature is on
        // none. Exchanging one for another is allowed but not urged.
        this.updateHint(this.btn_xiangqian, !carried && qianMingRed.call(gd.qianming));
        const item = isActived ? undefined : cm.item[chosen?.row.itemid ?? 0];
        // A way to get the item is offered only for a signature that is not usable yet and whose
        // item lists such ways; 0 hides the button.
        this.wanted = item?.[ITEM.ways] ? item[ITEM.id] : 0;
        this.btn_get.visible = this.wanted > 0;
        this.group_attr.visible = isActived;
        this.txt_empty.visible = !isActived;
        this.txt_empty.text = Lang.get(slot ? '使用签名道具将其激活后即可镶嵌' : '穿戴装备后即可镶嵌签名');
        if (!chosen) return;
        // The row's id doubles as the number of the championship: id 1 reads "第1届巅峰联赛冠军".
        this.text_des.text = `${Lang.get('第')}${chosen.row.id}${Lang.get('届巅峰联赛冠军')}`;
        this.qianming_attr.runs = Html.toEle(attributesIn(chosen.row.attribute, BONUS));
    }

    private chooseSignature(id: number): void {
        this.signatureId = id;
        // A choice made during an exchange cancels its second half, so the earlier signature is
        // not put on behind the player's back.
        this.waiting = null;
        this.redraw(this.updateInfo);
    }

    /** Where a signature is already, that one has to go first. */
    private inlay(): void {
        // The page remembers the id of a row, but requests name the position by its `equiptype`,
        // hence the lookup.
        const position = Object.values(cm.qianmingbuwei)
            .flat()
            .find(({ id }) => id === this.slotId)?.equiptype;
        if (!position || !this.signatureId) return;
        if (gd.qianming.qianMingInfoDic[position]) {
            // The signature is noted down now, because the choice may have changed by the time the
            // answer comes.
            this.waiting = { position, signature: this.signatureId };
            EquipsignsysModel.ins().send3(position);
        } else EquipsignsysModel.ins().send2(position, this.signatureId);
    }

    private finishInlay(): void {
        const { waiting } = this;
        // Cleared before anything is sent, so one record ends the wait whatever it says. If the
        // position is still taken, nothing is sent and the player has to tap again.
        this.waiting = null;
        if (waiting && !gd.qianming.qianMingInfoDic[waiting.position])
            EquipsignsysModel.ins().send2(waiting.position, waiting.signature);
    }
}

import { cm } from '#core/cm';
import type { Entity } from '#core/contracts/types';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { emIns, ncm, uim } from '#core/late';
import { areMasked, strangerName } from '#core/logic/strangers';
import { Notif, type NotifArgs } from '#core/Notif';
import { MapClass } from '#core/registries/MapClass';
import { UIType } from '#core/registries/UIType';
import type { Control } from '#kit/Control';
import { skinned } from '#kit/skins/skinned';
import type { ControlEvent } from '#kit/touch';
import { GroupModel } from '#net/messages/groups/GroupModel';
import { Long } from '#net/messages/Long';
import { PERSON_ACTIONS } from '#ui/people/personActions';
import { PlayerObject } from '#world/entities/objects/PlayerObject';
import { BloodView } from './BloodView';
import { BUFFINO_FROM } from './BUFFINO_FROM';
import { H5BuffInfoDialog } from './H5BuffInfoDialog';

/** Map classes without any dealings. */
const SILENT: readonly number[] = [MapClass.honourBattle, MapClass.kingContest, MapClass.hellRoad];
const CHAT_MENU = 1;
/** The buttons stand below the bar, or below the rows of buffs. */
const [BELOW_BAR, ABOVE_ROWS, ROW, IN_ROW] = [48, 45, 35, 5];

/** The bar of another player: hit points and buffs; a tap offers to look, team up, talk, befriend and trade. */
export class PlayerBloodView extends skinned(BloodView, 'PlayerBloodViewSkin') {
    protected override readonly origin = BUFFINO_FROM.OTHER;

    private get player(): PlayerObject | null {
        return this.fighter instanceof PlayerObject ? this.fighter : null;
    }

    override myCreated(): void {
        super.myCreated();
        const { p_group, btn_cha, btn_zu, btn_liao, btn_you, btn_yi, buffGro } = this;
        this.addAutoEventListener(this.onClick, p_group, btn_cha, btn_zu, btn_liao, btn_you, btn_yi, buffGro);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.arpgInst);
    }

    override update(...[id, data]: NotifArgs): void {
        const { headentity } = this;
        if (!headentity) return;
        if (id === Notif.headInfoStale) this.redraw(this.setHeadiInfo);
        else if (id === Notif.buffAdded && data.entity.uid === headentity.uid) this.addBuff(data.id);
        else if (id === Notif.buffRemoved && data.entity?.uid === headentity.uid) this.removeBuff(data.id);
    }

    override closed(): void {
        super.closed();
        const dialog = uim.getUI(UIType.H5BuffInfoDialog);
        if (dialog instanceof H5BuffInfoDialog && dialog.from === this.origin) uim.hide(UIType.H5BuffInfoDialog);
        this.headentity = null;
    }

    override setselect(entity: Entity | null): void {
        this.grp_btns.visible = false;
        super.setselect(entity);
    }

    /** Whether the target's name is kept secret. */
    isPingbi(): boolean {
        return areMasked();
    }

    override setHeadiInfo(): void {
        const { player } = this;
        if (!player) return;
        this.txt_name.text = this.isPingbi() ? strangerName() : player.name;
        this.head.source = `player_icon${player.career}`;
        this.showHp();
    }

    /** With the buffs that never end. */
    override initBuff(): void {
        super.initBuff();
        for (const buffId of this.player?.foreverBuffer ?? []) this.addIcon({ buffId });
        this.updateBtnsPos();
    }

    /** Only buffs that are announced join later. */
    override addBuff(id: Long): void {
        const buff = this.fighter?.arpgBuffList[id.toString()];
        if (buff && cm.buff[buff.buffId]?.isshow === 1) super.addBuff(id);
    }

    override updateBuffDetails(): void {
        super.updateBuffDetails();
        this.updateBtnsPos();
    }

    updateBtnsPos(): void {
        const rows = Math.ceil(this.buffGro.children.length / IN_ROW);
        this.grp_btns.y = rows ? ABOVE_ROWS + ROW * rows : BELOW_BAR;
    }

    protected override percent(part: number): number {
        return Math.round(part * 100);
    }

    private onClick({ control }: ControlEvent): void {
        const mapClass = gd.map.config?.cls ?? 0;
        if (SILENT.includes(mapClass)) return ncm.err(Lang.get('当前地图无法使用'));
        const id = this.headentity?.realUid ?? Long.Zero;
        const person = { uid: id, name: this.player?.name ?? '' };
        const actions = new Map<Control, () => void>([
            [this.p_group, () => this.toggleButtons()],
            [this.btn_cha, () => gd.chat.sendGetPlayerInfo(id, CHAT_MENU)],
            [this.btn_zu, () => this.teamUp(id)],
            [this.btn_liao, () => PERSON_ACTIONS.私聊(person)],
            [this.btn_you, () => PERSON_ACTIONS.添加好友(person)],
            [this.btn_yi, () => PERSON_ACTIONS.交易(person)],
            [this.buffGro, () => this.initBuffDetails()],
        ]);
        actions.get(control)?.();
    }

    private toggleButtons(): void {
        if (this.headentity && !this.isPingbi()) this.grp_btns.visible = !this.grp_btns.visible;
    }

    /** Asks to join the target's team, or invites the target into the own one. */
    private teamUp(id: Long): void {
        if (!this.player || !emIns.getEntity(id.toString())) return;
        const { groupId } = this.player;
        if (!groupId.equals(Long.Zero)) GroupModel.ins().send10(groupId);
        else if (gd.group.myTeam && !gd.group.myTeam.groupId.equals(Long.Zero)) GroupModel.ins().send14(id);
        else {
            gd.group.fromId = id;
            GroupModel.ins().send4();
        }
    }
}

import { Capability } from '#core/Capability';
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import type { EquipChange, WornEquip } from '#core/contracts/messages';
import { GameEvent, GameEventCenter } from '#core/GameEventCenter';
import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { late, uim } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import type { Button } from '#kit/Button';
import type { Group } from '#kit/Group';
import type { List } from '#kit/lists/List';
import { input } from '#platform/input';
import { DragEventData } from '#ui/drag/DragEventData';
import { DragManager } from '#ui/drag/DragManager';
import { hasWindow } from '#ui/hasWindow';
import { RealBagEquipRender } from '#ui/slots/RealBagEquipRender';
import { pickUpWorn, Whose, WornTaps } from '#ui/slots/WornTaps';
import { WORN, wornCell } from '#ui/slots/wornCells';
import { EquipmentPage } from './EquipmentPage';
import { dressLikeOwn, OWN_LOOK_NEWS } from './ownFigure';

const BAG = 1;
const SOUNDS_OF_POSITIONS = 1;
const CLOTHES = 5;
const NONE = -1;
/** After a finger has let a piece go, its slot shows it again in so many ms; so does the character. */
const RETURN = 150;

/** The player's equipment, and between it the character that wears it. */
export class RolePop_zb extends EquipmentPage {
    /** The position that was lifted last; its tip stays closed. */
    clickindex = 0;
    /** The position on whose slot a drag has just ended. */
    dragTargetIndex = NONE;
    protected readonly whose = Whose.own;
    private readonly taps = new WornTaps(this);

    override myCreated(): void {
        super.myCreated();
        for (const list of [this.equipItems, this.equipItems4] as List<GridData>[])
            this.hold(list.onItemTap((piece, { event }) => this.onClickEquip(piece, true, event.x, event.y)));
        for (const [button, uiType] of this.setButtons())
            this.addAutoEventListener(() => uim.showOrHide(uiType), button);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player, gd.angler, gd.fame, gd.bag, gd.insure);
        GameEventCenter.Instance.addListener(GameEvent.dragReleased, this);
        this.hold(() => GameEventCenter.Instance.removeListener(GameEvent.dragReleased, this));
        if (Capability.mobileUI) this.followFinger();
        this.refill();
        this.describe();
    }

    override update(...[id, data]: NotifArgs): void {
        if (id === Notif.equipChanged) this.updateEquip(data);
        else if (id === Notif.dragOverWornSlot) this.dragTargetIndex = data;
        else if (id === Notif.specialDragEnded) {
            this.clickindex = 0;
            this.redraw(this.changeModel);
        } else if (OWN_LOOK_NEWS.includes(id)) this.redraw(this.changeModel);
        else if (id === Notif.equipInsured || id === Notif.insuranceAbandoned) this.redraw(this.updateLists);
        else if (id === Notif.powerChanged || id === Notif.levelChanged || id === Notif.nameChanged)
            this.redraw(this.describe);
    }

    override centerEventHandler(id: number, data?: unknown): void {
        super.centerEventHandler(id, data);
        if (id === GameEvent.dragReleased && data instanceof DragEventData) this.takeDrop(data);
    }

    override closed(): void {
        super.closed();
        this.taps.clear();
        for (const [, uiType] of this.setButtons()) uim.hide(uiType);
    }

    /** The worn equipment has changed. */
    updateEquip(changes: readonly (WornEquip | EquipChange | null)[]): void {
        this.playAudio(changes);
        this.redraw(this.refill);
    }

    /** Each position has its sound when a piece is put on. */
    playAudio(changes: readonly (WornEquip | EquipChange | null)[]): void {
        for (const change of changes)
            if (change && 'changeEquip' in change && change.changeEquip)
                late.AudioManager.playNormal(SOUNDS_OF_POSITIONS, change.equipIndex);
    }

    /** Two taps take a piece off; one shows its tip or lifts it, if it may be lifted. */
    onClickEquip(piece: GridData, canLift: boolean, x: number, y: number): void {
        this.taps.tap(piece, x, y, () => canLift && this.mouseDown(piece));
    }

    /** With a mouse: the piece hangs on the pointer, and the character stands there without it. */
    mouseDown(piece: GridData): void {
        if (pickUpWorn(this, piece)) this.lift(piece.index);
    }

    protected override cellOf(position: number | null): GridData {
        return wornCell(position);
    }

    protected override tapLarge(_group: Group, piece: GridData, x: number, y: number): void {
        this.onClickEquip(piece, true, x, y);
    }

    protected override overs(group: Group, x: number, y: number): void {
        if (!this.clickindex || group !== this.groupOf(this.clickindex)) super.overs(group, x, y);
    }

    /** Dresses the character anew. `without`: a position that is left bare. */
    changeModel(without = 0): void {
        if (this.model) dressLikeOwn(this.model, { [without]: 0 });
    }

    /** The character stands there without a piece that is carried. */
    private lift(position: number): void {
        this.clickindex = position;
        // a look over the clothes hides that they are gone
        if (position !== CLOTHES || !gd.player.fashionId) this.changeModel(position);
    }

    /** A finger drags a piece right out of its slot. */
    private followFinger(): void {
        const drag = DragManager.instance;
        const letGo = (): void => {
            if (!this.clickindex) return;
            this.clickindex = 0;
            this.later(RETURN, () => this.changeModel());
        };
        this.hold(
            input.on('move', () => {
                const { index = 0 } = drag.targetData ?? {};
                if (drag._touchStatus && drag.from === WORN && index !== this.clickindex) this.lift(index);
            }),
        );
        this.hold(input.on('end', letGo));
        this.hold(input.on('cancel', letGo));
    }

    private refill(): void {
        this.updateLists();
        this.changeModel();
    }

    private describe(): void {
        const { roleName, level, career, power } = gd.player;
        for (const [button, uiType] of this.setButtons()) button.visible = hasWindow(uiType);
        this.showOneZodiac();
        this.txt_name.text = roleName;
        this.txt_power.text = `${Lang.get('{0}级', level)}${Logic.getCareerName(career)}  ${Lang.get('战力')} ${power}`;
    }

    /** Something was let go: what comes from the bag is put on where it fits. */
    private takeDrop({ target, targetData, from, stopP }: DragEventData): void {
        const slot = this.dragTargetIndex;
        this.dragTargetIndex = NONE;
        const { id, lid } = targetData;
        if (from !== BAG || !lid || !CommonUtils.isIntheScope(this.equipGro, stopP)) return;
        const wear = (position: number): void => gd.player.wearEquip(1, gd.player.uid, position, lid);
        if (target instanceof RealBagEquipRender && slot > NONE) return wear(slot);
        const position = cm.item[id]?.[ITEM.slot] ?? 0;
        const group = this.groupOf(position);
        if (group && CommonUtils.isIntheScope(group, stopP)) wear(position);
    }

    /** Windows with further sets of equipment. */
    private setButtons(): [button: Button, uiType: number][] {
        return [
            [this.btn_wentao, UIType.RoleShenQiPop],
            [this.btn_wulue, UIType.RoleShenBingPop],
            [this.btn_sx, UIType.ZodiacAlert],
            [this.btn_xz, UIType.RoleXiaZhuangPop],
            [this.btn_jzzy, UIType.RoleJiuzizhenyanPop],
        ];
    }
}

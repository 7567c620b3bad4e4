import { Capability } from '#core/Capability';
import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import type { Group } from '#kit/Group';
import { skinned } from '#kit/skins/skinned';
import { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';
import { WornSlot } from '#ui/slots/WornSlot';
import { showWornTip, type Whose } from '#ui/slots/WornTaps';
import { TipsManager } from '#ui/tips/TipsManager';
import { UIBase } from '#ui/UIBase';
import { FEET } from './ownFigure';

const [WEAPON, CLOTHES, SHIELD, FURTHER] = [1, 5, 402, 319];
/** Positions on the head; the head itself stands for the first one that is worn. */
const HEAD: readonly number[] = [4, 406, 401];

/** What somebody wears, and between it the character that wears it. */
export abstract class EquipmentPage extends skinned(UIBase, 'RolePop_zbSkin') {
    /** The character. */
    model: UIPlayerAnimation | null = null;
    protected abstract readonly whose: Whose;
    /** Position -> the large slot in its group. */
    private readonly large = new Map<number, WornSlot>();

    override myCreated(): void {
        super.myCreated();
        this.model = Object.assign(new UIPlayerAnimation(this.roleGro), FEET);
        for (const [group, position] of this.largeGroups()) {
            if (group !== this.headGro) this.addSlot(group, position);
            this.addAutoEventListener(({ x, y }) => {
                const piece = this.pieceIn(group);
                if (piece) this.tapLarge(group, piece, x, y);
            }, group);
            if (Capability.mobileUI) continue;
            this.hold(group.on('rollOver', ({ x, y }) => this.overs(group, x, y)));
            this.hold(group.on('rollOut', () => this.outs()));
        }
    }

    override dispose(): void {
        this.model?.dispose();
        super.dispose();
    }

    /** What the slot of a position shows; `null` keeps a place free. */
    protected abstract cellOf(position: number | null): GridData;
    /** A large slot with a piece was tapped. */
    protected abstract tapLarge(group: Group, piece: GridData, x: number, y: number): void;

    protected updateLists(): void {
        this.equipItems.items = gd.player.equipIndex_8.map(position => this.cellOf(position));
        this.equipItems4.items = gd.player.equipIndex_4.map(position => this.cellOf(position));
        for (const [position, slot] of this.large) slot.data = this.cellOf(position);
    }

    /** Both windows show the same zodiac outfit. */
    protected showOneZodiac(): void {
        if (this.btn_xz.visible) this.btn_sx.visible = false;
    }

    /** The large slot in which a position has its place. */
    protected groupOf(position: number): Group | undefined {
        return HEAD.includes(position) ? this.headGro : this.largeGroups().find(([, one]) => one === position)?.[0];
    }

    /** The tip of a large slot; on the head, those of the other pieces beside it. */
    protected overs(group: Group, x: number, y: number): void {
        const piece = this.pieceIn(group);
        if (!piece) return;
        showWornTip(piece, this.whose, x, y);
        if (group !== this.headGro) return;
        const others = HEAD.slice(HEAD.indexOf(piece.index) + 1).flatMap(position => this.pieceAt(position) ?? []);
        for (const [at, other] of others.entries()) showWornTip(other, this.whose, x, y, at + 2);
    }

    private outs(): void {
        TipsManager.Instance.closeTip();
    }

    private pieceAt(position: number): GridData | undefined {
        const cell = this.cellOf(position);
        return cell.config && cell;
    }

    private pieceIn(group: Group): GridData | undefined {
        const position = this.largeGroups().find(([one]) => one === group)?.[1];
        return position ? this.pieceAt(position) : undefined;
    }

    /** The large slots, and the position that each stands for now. */
    private largeGroups(): [group: Group, position: number][] {
        return [
            [this.weaponGro, WEAPON],
            [this.clothGro, CLOTHES],
            [this.headGro, HEAD.find(position => this.pieceAt(position)) ?? 0],
            [this.dunGro, SHIELD],
            [this.huGro, FURTHER],
        ];
    }

    /** The head needs none: what is worn there lies in the rows of slots. */
    private addSlot(group: Group, position: number): void {
        const slot = group.addChild(new WornSlot());
        slot.isShowTips = false; // the group has the tips
        this.large.set(position, slot);
    }
}

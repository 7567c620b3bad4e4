import { FilterUtil } from '#core/FilterUtil';
import type { GridData } from '#core/grids/GridData';
import { ResKind, ResUrl } from '#core/ResUrl';
import { ITEM } from '#core/tables/item';
import type { Group } from '#kit/Group';
import type { Image } from '#kit/Image';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { Action } from '#world/avatar/actions';
import { defaultPiece } from './defaultPiece';
import type { SetCell } from './LookEquipItemRender';
import { type SetList, SetPop } from './SetPop';

interface Parts {
    list_equip: List;
    /** The name of the chosen piece. */
    img_name: Image;
    grp_eff: Group;
    /** Its icon, where it has no model. */
    img_piece: Image;
    img_noHave: Image;
}

/** A set whose chosen piece is shown large; of positions that are empty, the piece that belongs there is shown in grey. */
export abstract class ArtifactPop extends needs<Parts>()(SetPop) {
    curSelectIndex = 0;
    /** The name of each position's picture without its number. */
    protected abstract readonly titles: string;
    /** The setting with the pieces that empty positions show. */
    protected abstract readonly defaults: number;
    private readonly figure = new UISceneEffectAnimation();

    override refr(): void {
        this.curSelectIndex = 0;
        super.refr();
    }

    override updateEquip(): void {
        super.updateEquip();
        this.list_equip.selectedIndex = this.curSelectIndex;
        this.updateEquipEffect();
    }

    /** Shows the chosen piece. */
    updateEquipEffect(): void {
        const cell = this.list_equip.selectedItem as SetCell | undefined;
        const row = cell?.config ?? cell?.wentaowulueCfg;
        this.img_name.source = cell ? `${this.titles}${cell.index}` : '';
        this.img_noHave.visible = cell !== undefined && !cell.config;
        for (const part of [this.grp_eff, this.img_piece])
            part.filters = cell?.config ? null : [FilterUtil.FILTER_GRAY];
        const model = Number(row?.[ITEM.model]);
        this.img_piece.source = row && !model ? ResUrl.url(row[ITEM.icon], ResKind.item) : '';
        if (model) this.figure.init1(this.grp_eff, model, Action.preview);
        else this.figure.dispose();
    }

    protected abstract positions(): readonly number[];

    protected override lists(): readonly SetList[] {
        return [[this.list_equip, this.positions()]];
    }

    protected override cellOf(position: number): GridData {
        const cell: SetCell = super.cellOf(position);
        if (!cell.config) cell.wentaowulueCfg = defaultPiece(this.defaults, position);
        return cell;
    }

    protected override onEquipTab(piece: GridData, index: number, event: { x: number; y: number }): void {
        this.curSelectIndex = index;
        this.updateEquipEffect();
        super.onEquipTab(piece, index, event);
    }
}

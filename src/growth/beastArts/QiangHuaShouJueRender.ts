import type { BeastSkill } from '#core/contracts/messages';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { ITEM } from '#core/tables/item';
import { getCol } from '#core/text/getCol';
import { Component } from '#kit/skins/Component';
import { skinned } from '#kit/skins/skinned';

/** Arts from this grade on can be strengthened. */
export const STRENGTHENED_FROM = 3;
const SHOWN = 40;

export const gradeOf = (art: BeastSkill): number =>
    Number(GridFactory.createEquipGridVo(art.itemId, null, 1).config?.[ITEM.rank] ?? 0);

/** A learnt art that can be chosen for strengthening; lesser ones are grey. */
export class QiangHuaShouJueRender extends skinned(Component, 'QiangHuaShouJueRenderSkin') {
    private art: BeastSkill | null = null;

    updateData(art: BeastSkill | null | undefined, selected = false): void {
        this.create();
        this.art = art ?? null;
        this.img_guang.visible = selected && this.art !== null;
        this.item.visible = this.label_name.visible = this.art !== null;
        if (!art) {
            this.item.data = null;
            return;
        }
        const noHave = gradeOf(art) < STRENGTHENED_FROM;
        const cell = GridFactory.createEquipGridVo(art.itemId, null, art.count);
        this.item.data = Object.assign(cell, { from: SHOWN, hidebg: true, improveLevel: art.level, noHave });
        const level = noHave ? undefined : gd.shouJue.getQiangHuaConfig(art.itemId, art.level);
        this.label_name.text = level?.name ?? String(cell.config?.[ITEM.plainName] ?? '');
        this.label_name.color = getCol(Number(cell.config?.[ITEM.nameStyle] ?? 0));
    }

    getData(): BeastSkill | null {
        return this.art;
    }

    override dispose(): void {
        if (this.isCreated) this.item.data = null;
        super.dispose();
    }
}

import type { BeastSkill } from '#core/contracts/messages';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { ITEM } from '#core/tables/item';
import { getCol } from '#core/text/getCol';
import { Component } from '#kit/skins/Component';
import { skinned } from '#kit/skins/skinned';

/** Arts from this grade on are called by their levels. */
const NAMED_BY_LEVEL = 3;
const SHOWN = 1;

/** A slot for a beast art: the art, its name, and whether it is locked. */
export class ShouJueEquipGrid extends skinned(Component, 'ShouJueEquipGridSkin') {
    updateData(art: BeastSkill | null | undefined): void {
        this.create();
        const cell = art ? GridFactory.createEquipGridVo(art.itemId, art.uniqueId, art.count) : null;
        this.item.data = cell && Object.assign(cell, { from: SHOWN, hidebg: true, improveLevel: art?.level });
        const row = cell?.config;
        this.img_labelBg.visible = this.label_name.visible = row !== undefined;
        if (!art || !row) return;
        const level =
            row[ITEM.rank] >= NAMED_BY_LEVEL ? gd.shouJue.getQiangHuaConfig(art.itemId, art.level) : undefined;
        this.label_name.text = level?.name ?? String(row[ITEM.plainName]);
        this.label_name.color = getCol(row[ITEM.nameStyle]);
    }

    updateLock(isLocked: boolean): void {
        this.create();
        this.img_lock.visible = isLocked;
    }

    override dispose(): void {
        if (this.isCreated) this.item.data = null;
        super.dispose();
    }
}

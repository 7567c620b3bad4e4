/*
 * Draws one row of the target list, with picture, name and health bar, and selects its target in
 * emIns on a tap. Whether the data has a monsterid decides between the two looks and where the
 * health comes from.
 */
import type { FighterObject } from '#core/contracts/types';
import { gd } from '#core/gd';
import { emIns } from '#core/late';
import { areStrangers, strangerName } from '#core/logic/strangers';
import { MapClass } from '#core/registries/MapClass';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '../ItemRendererBase';
import { isMonster } from './targets';

/** Guild bosses: the guild knows what they have left. */
const GUILD_BOSS: readonly number[] = [MapClass.stagedGuildBoss, MapClass.guildBoss];
const HP_WIDTH = 112;

/** Somebody to fight: a tap selects. */
export class KillRoleItem2 extends skinned(ItemRendererBase<FighterObject>, 'KillRoleItemSkin2') {
    protected override toInitUIInfo(): void {
        Object.assign(this.txt_name, { rest: 1000, travel: 2000 });
        for (const cover of this.txt_name.children.slice(1)) cover.visible = false; // until a name is too long
        // The uid is read at the moment of the tap, so a row that has been given another target
        // selects the new one.
        this.killgro.onTap(() => emIns.selectEntity(this.data?.uid));
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const mapClass = gd.map.config?.cls ?? 0;
        const isPlayer = !isMonster(data);
        this.img_tx.source = isPlayer ? `killR_wjtx${data.career}` : 'killR_gwtx';
        this.txt_name.text = isPlayer && areStrangers() ? strangerName() : data.name;
        const left =
            !isPlayer && GUILD_BOSS.includes(mapClass)
                ? gd.union.getUnionBossTrueHp(data.maxHp, mapClass)
                : data.truehp;
        // The share is kept between 0 and 1: 40 of 100 gives 44.8 wide, and more than the maximum
        // still gives 112. A maximum of 0 divides by 1 instead.
        this.img_hp.width = HP_WIDTH * Math.max(0, Math.min(1, left / (data.maxHp || 1)));
    }

    protected override setSelected(selected: boolean): void {
        this.img_select.visible = selected;
    }
}

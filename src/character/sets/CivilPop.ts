/*
 * Supplies `ArtifactPop` with the skin, title pictures, default pieces and positions of the civil
 * set; the positions are read from `gd.player` at each call.
 */
import { gd } from '#core/gd';
import { skinned } from '#kit/skins/skinned';
import { ArtifactPop } from './ArtifactPop';

/** The secret books and what scholars carry. */
export abstract class CivilPop extends skinned(ArtifactPop, 'RoleShenQiPopSkin') {
    protected readonly titles = 'sgp_word_title_wt_';
    protected readonly defaults = 43418;

    protected override positions(): readonly number[] {
        return gd.player.mijiEquipIndex_12;
    }
}

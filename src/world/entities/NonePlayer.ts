import { Setting } from '#core/registries/Setting';
import type { EntityInfo } from '../plates/EntityInfo';
import { EntityInfoType } from '../plates/EntityInfoType';
import { Player } from './Player';

const STRANGER = '神秘人';

/** A player whom nobody shall recognise. */
export class NonePlayer extends Player {
    /** The only title that he may show here. */
    shownTitle = 0;

    /** Nor do his titles, also when he lives again or the player wants to see titles. */
    override checkSystemSet(setting: number): void {
        super.checkSystemSet(setting);
        if (setting === Setting.titles) this.updateTitle();
    }

    override updateTitle(): void {
        this._entityInfo?.setTitle(this.shownTitle, this.shownTitle > 0, 0, 0);
    }

    /** Nor does his guild betray him. */
    override updateUnionName(): void {}

    protected override initInfo(plate: EntityInfo): void {
        super.initInfo(plate);
        plate.setTexts(EntityInfoType.NICKNAME, STRANGER, true);
        plate.hideText(EntityInfoType.UNIONNAME);
        plate.hideText(EntityInfoType.JUNXIANNAME);
    }
}

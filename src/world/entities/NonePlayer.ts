import type { EntityInfo } from '../plates/EntityInfo';
import { EntityInfoType } from '../plates/EntityInfoType';
import { Player } from './Player';

const STRANGER = '神秘人';

/** A player whom nobody shall recognise. */
export class NonePlayer extends Player {
    /** Nor does his guild betray him. */
    override updateUnionName(): void {}

    protected override initInfo(plate: EntityInfo): void {
        super.initInfo(plate);
        plate.setTexts(EntityInfoType.NICKNAME, STRANGER, true);
        plate.hideText(EntityInfoType.UNIONNAME);
        plate.hideText(EntityInfoType.JUNXIANNAME);
    }
}

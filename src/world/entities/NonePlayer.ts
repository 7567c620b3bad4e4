import { strangerName } from '#core/logic/strangers';
import { Setting } from '#core/registries/Setting';
import type { EntityInfo } from '../plates/EntityInfo';
import { EntityInfoType } from '../plates/EntityInfoType';
import { Player } from './Player';

/** A player whom nobody shall recognise. */
export class NonePlayer extends Player {
    private mapTitle = 0;

    /** Gives him the title that belongs to this map, the only one that he may show. */
    honour(title: number): void {
        this.mapTitle = title;
        this.updateTitle();
    }

    /** Titles, badges and ranks of his own would tell who he is, also when he lives again. */
    override checkSystemSet(setting: number): void {
        if (setting === Setting.titles) this.updateTitle();
        else super.checkSystemSet(setting);
    }

    override updateTitle(): void {
        this._entityInfo?.setTitle(this.mapTitle, this.mapTitle > 0, 0, 0);
    }

    /** So would his guild. */
    override updateUnionName(): void {}

    protected override initInfo(plate: EntityInfo): void {
        super.initInfo(plate);
        plate.setTexts(EntityInfoType.NICKNAME, strangerName(), true);
        plate.hideText(EntityInfoType.UNIONNAME);
        plate.hideText(EntityInfoType.JUNXIANNAME);
    }
}

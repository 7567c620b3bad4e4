import { cm } from '#core/cm';
import { FilterUtil } from '#core/FilterUtil';
import { gd } from '#core/gd';
import { tombNpc } from '#core/globalValue';
import { Logic } from '#core/Logic';
import { TextStyle } from '#core/registries/TextStyle';
import type { EntityInfo } from '../plates/EntityInfo';
import { EntityInfoType } from '../plates/EntityInfoType';
import { NpcInfo } from '../plates/NpcInfo';
import { AnimalEntity } from './AnimalEntity';
import { EffectSlot } from './EffectSlot';
import type { NpcObject } from './objects/NpcObject';

const TASK = 499;
const MARK_HEIGHT = 40;
const ILLUSTRATION = 54;
const NOBODYS = '无归属';
const WHITE = 0xffffff;
const GREEN = 0x00fe00;
/** Text styles of strongholds: the own side's, the enemy's. */
const [OURS, THEIRS] = [TextStyle.good, 49];
const CAPTURE_TARGET = 6000;
const NAME_COLOUR = 0x78f078;

/** What is known of a stronghold. */
interface CapturePoint {
    /** The team that holds it; 0: nobody. */
    belong: number;
    process: number;
    targetProcess: number;
}

/** Somebody to talk to. */
export class Npc extends AnimalEntity {
    declare fighterObject: NpcObject;
    private readonly _taskEffect = new EffectSlot(this);

    get npcObject(): NpcObject {
        return this.fighterObject;
    }

    override createComponents(record: NpcObject): void {
        super.createComponents(record);
        this.checkIllustration();
    }

    /** For the battle of five against five: who holds it, and how far it is taken. */
    set5v5Data(point?: CapturePoint | null): void {
        const { kf5v5MyTeam } = gd.honourbattle;
        const isOurs = point?.belong === kf5v5MyTeam;
        if (point && point.belong > 0) this.showOwner(isOurs ? '我方' : '敌方', Logic.getCol(isOurs ? OURS : THEIRS));
        else this.showOwner(NOBODYS, WHITE);
        this._entityInfo?.set5v5ProgressBar(point?.process ?? 0, point?.targetProcess ?? CAPTURE_TARGET);
    }

    /** For strongholds that guilds seize. */
    setDuoQiName(npcId: number): void {
        const entry = gd.crossunionoccupy.allNpcInfo.find(info => Number(info.split('#')[0]) === npcId);
        this.showOwner(entry?.split('#')[1] || NOBODYS, GREEN);
    }

    setFoodIcon(itemId?: number | null): void {
        if (this._entityInfo instanceof NpcInfo) this._entityInfo.setFoodIcon(itemId);
    }

    override hitTest(x: number, y: number): boolean {
        return this.fighterObject.config.canselect !== 1 && super.hitTest(x, y, true);
    }

    /** Where pictures are collected, whom one has yet to find is grey. */
    checkIllustration(): void {
        const instance = cm.duplicate[gd.arpgInst.cfgId];
        if (instance?.mapId === gd.map.curMapId && instance.duplicateType === ILLUSTRATION)
            this.setBodyFilter(FilterUtil.FILTER_GRAY);
    }

    /** The mark of a task over its head. */
    inittask(isOn: boolean): void {
        if (isOn === (this._taskEffect.effect !== null)) return;
        this._taskEffect.show(isOn ? TASK : 0, { y: -100 });
        this.setHeadroom(isOn ? MARK_HEIGHT : 0);
    }

    /** Tombs stand wherever a boss has fallen, also in the only way out of his lair. */
    protected override get blocksCell(): boolean {
        return this.npcObject.npcid !== tombNpc();
    }

    protected override redress(): void {
        const { model, bianshenModel } = this.fighterObject;
        if (this.setLayer(0, bianshenModel || model)) this.replay();
    }

    protected override initInfo(plate: EntityInfo): void {
        const { name, guildName } = this.fighterObject;
        plate.setTexts(EntityInfoType.NICKNAME, name, true, NAME_COLOUR);
        if (guildName) this.updateUnionName(guildName);
    }

    private showOwner(owner: string, colour: number): void {
        this._entityInfo?.setTexts(EntityInfoType.NICKNAME, `${this.fighterObject.name}\n${owner}`, true, colour);
        this._entityInfo?.setTxtColor(EntityInfoType.NICKNAME, colour);
    }
}

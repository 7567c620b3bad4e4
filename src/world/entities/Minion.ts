import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { MapClass } from '#core/registries/MapClass';
import { Setting } from '#core/registries/Setting';
import type { EntityInfo } from '../plates/EntityInfo';
import { EntityInfoType } from '../plates/EntityInfoType';
import { AnimalEntity } from './AnimalEntity';
import { EffectSlot } from './EffectSlot';
import type { HeroObject } from './objects/HeroObject';
import { Speech } from './Speech';

const NAMELESS_MAPS = MapClass.maze;
/** Types of creatures: without a bar; summoned. */
const [BARLESS, SUMMONED] = [8, 10];
const GREY = 0xd9d9d9;
/** From the bar up to the name. */
const TO_NAME = 37;

/** A creature that belongs to somebody: summoned, companion or pet. */
export class Minion extends AnimalEntity {
    declare fighterObject: HeroObject;
    private readonly speech = new Speech(line => this.rolespeak(line));
    private readonly _circleEffect = new EffectSlot(this);

    get monsterObject(): HeroObject {
        return this.fighterObject;
    }

    override createComponents(record: HeroObject): void {
        const map = cm.map[gd.map.curMapId];
        if (map?.cls === NAMELESS_MAPS) record.name = '';
        super.createComponents(record);
        this.cancross = map?.cancross === 2 || map?.cancross === 3;
        this.speech.start(record.monsterid, () => this.heartBeats());
        if (record.config.circle === 1) this.updateCircleEffect(record.xialvguanghuan);
    }

    /** The moment to say something. */
    heartBeats(): void {
        if (this._inView) this.speech.autoSay();
    }

    clearHeart(): void {
        this.speech.stop();
    }

    override setBlood(hp: number, maxHp: number, isShown = false, isNumberShown = true): void {
        const { hpshow, type } = this.fighterObject.config;
        if (hpshow === 1 && type !== BARLESS) super.setBlood(hp, maxHp, isShown, isNumberShown);
    }

    override checkHide(): void {
        if (this.fighterObject.config.type !== SUMMONED) return;
        const isHidden = Boolean(gd.player.getSetState(Setting.hideSummons));
        this.hideDisplay(isHidden);
        this.hideInfo(isHidden);
    }

    override checkSystemSet(setting: number): void {
        if (setting === Setting.hideSummons) this.checkHide();
    }

    /** The circle around it. */
    updateCircleEffect(effectId: number): void {
        this.fighterObject.xialvguanghuan = effectId;
        this._circleEffect.show(effectId, { scale: this.fighterObject.config.circleScale });
    }

    override dispose(): void {
        this.clearHeart();
        super.dispose();
    }

    protected override redress(): void {
        const { config, model, bianshenModel } = this.fighterObject;
        if (!this.animal) return;
        this.animal.scale = (config.show || 100) / 100;
        if (this.setLayer(0, bianshenModel || model || config.model)) this.replay();
    }

    protected override initInfo(plate: EntityInfo): void {
        const { name, nameColor, maBiRate, truehp, maxHp, config } = this.fighterObject;
        if (config.bloodY > 0) {
            plate.setBloodY(config.bloodY);
            plate.setNameY(config.bloodY + TO_NAME);
        }
        plate.setTexts(EntityInfoType.NICKNAME, name, true, nameColor || GREY);
        if (maBiRate > 0) plate.setMBTitle(String(maBiRate / 100));
        this.setBlood(truehp, maxHp, true);
    }
}

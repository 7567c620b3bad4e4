import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { emIns, late } from '#core/late';
import { Setting } from '#core/registries/Setting';
import { js_gameVars } from '#core/settings';
import { SceneEffectManager } from '../effects/SceneEffectManager';
import { DirectionType } from '../map/DirectionType';
import type { EntityInfo } from '../plates/EntityInfo';
import { EntityInfoType } from '../plates/EntityInfoType';
import { PictureSprite } from '../plates/PictureSprite';
import { SceneLayer } from '../scene/SceneLayer';
import { AnimalEntity } from './AnimalEntity';
import { EffectSlot } from './EffectSlot';
import { MonsterObject } from './objects/MonsterObject';
import { Speech } from './Speech';

/** Kinds of monsters: crowds can be hidden; leaders keep their name; some never show a bar. */
const [CROWD, LEADER, BARLESS] = [1, 4, 7];
/** Of the row's `fixHurt`. */
const NO_BAR = 2;
const SHADOW = 'resource/assets/jpg/totalbg/monster_shadow.png';
const SHADOW_ANCHOR = { x: 111, y: 66 };
/** The shadow is drawn for a monster of this height. */
const SHADOW_FITS = 200;
const COLLECT = 500;
/** Answers of `checkCanPick` that let a request go out. */
const MAY_COLLECT = [1, -2];
const ONCE = 1;
/** Over its head. */
const HEAD = -120;

/** A monster: its plate shows while the player has chosen it. */
export class Monster extends AnimalEntity {
    declare fighterObject: MonsterObject;
    shadowImg: PictureSprite | null = null;
    _lastLeftRight = false;
    private readonly speech = new Speech(line => this.rolespeak(line));
    private readonly _circleEffect = new EffectSlot(this);
    private readonly _caijiEff = new EffectSlot(this);
    private readonly feetEffect = new EffectSlot(this);
    private readonly headEffect = new EffectSlot(this);
    private isDieEffectShown = false;

    get monsterObject(): MonsterObject {
        return this.fighterObject;
    }

    override get x(): number {
        return super.x;
    }

    override set x(x: number) {
        super.x = x;
        if (this.shadowImg) this.shadowImg.x = x;
    }

    override get y(): number {
        return super.y;
    }

    override set y(y: number) {
        super.y = y;
        if (this.shadowImg) this.shadowImg.y = y;
    }

    override createComponents(record: MonsterObject): void {
        const { cancross } = cm.map[gd.map.curMapId] ?? { cancross: 0 };
        this.cancross = cancross >= 2;
        super.createComponents(record);
        this.noCore(true);
        this.addSpecialEff();
        this.showCaijiEff();
        const { circle, circleScale } = record.config;
        if (circle === 1) this._circleEffect.show(record.xialvguanghuan, { scale: circleScale });
    }

    override checkHide(): void {
        this.checkSystemSet(Setting.hideCrowds);
    }

    override checkSystemSet(setting: number): void {
        const { _entityInfo: plate, fighterObject: record } = this;
        const isOn = Boolean(gd.player.getSetState(setting));
        switch (setting) {
            case Setting.hideCrowds:
            case Setting.fullDetail: {
                const { player } = gd;
                const isHidden = player.getSetState(Setting.hideCrowds) || !player.getSetState(Setting.fullDetail);
                if (record.config.type === CROWD) this.hideDisplay(isHidden);
                break;
            }
            case Setting.hitPoints:
                plate?.showBloadValue(isOn);
                break;
            case Setting.titles:
                if (record.titleId > 0) plate?.setTitle(record.titleId, isOn);
                break;
            case Setting.monsterNames:
                if (!isOn || record.config.type !== CROWD) this.showName(isOn);
                break;
            case Setting.bars:
                if (isOn) this.noCore(emIns.lastSelect !== this.uid);
                else plate?.hideBlood();
        }
    }

    override noCore(isOther: boolean): void {
        const { _entityInfo: plate, fighterObject: record } = this;
        const { type } = record.config;
        const hasName = Boolean(gd.player.getSetState(Setting.monsterNames));
        this.showsPlate = !isOther || type === LEADER || type === BARLESS;
        this.checkDisplayInview();
        if (!plate || !this.showsPlate) return;
        if (isOther) {
            this.showName(hasName);
            plate.setBlood(record.delayhp, record.maxHp); // without digits
            plate.hideBlood();
            return;
        }
        if (this.canShowBar) plate.setBlood(record.delayhp, record.maxHp, true, true, true);
        if (type === LEADER) this.showName(hasName);
    }

    /** Weak devices draw monsters from four sides only. */
    override getRealDir(direction: number): number {
        if (!js_gameVars.lowPerformance || this.fighterObject.config.truedir === 1) return direction;
        const faced = direction === DirectionType.NONE ? this.dir : direction;
        if (faced > DirectionType.DOWN) this._lastLeftRight = true;
        else if (faced > DirectionType.UP && faced < DirectionType.DOWN) this._lastLeftRight = false;
        const { EIGHT_FROM_FOUR_DIRS_LEFT: left, EIGHT_FROM_FOUR_DIRS_RIGHT: right } = DirectionType;
        return (this._lastLeftRight ? left : right)[faced] ?? faced;
    }

    override addToView(): void {
        if (this.fighterObject.config.shadow && !this.shadowImg) {
            const shadow = new PictureSprite(SHADOW);
            shadow.pivot.copyFrom(SHADOW_ANCHOR);
            shadow.position.set(this.x, this.y);
            late.GameSceneManager.Instance.getLayer(SceneLayer.shadows)?.addChild(shadow);
            this.shadowImg = shadow;
        }
        this.speech.start(this.fighterObject.monsterid, () => this.speech.autoSay());
        super.addToView();
    }

    override removeFromView(): void {
        this.removeShadow();
        this.speech.stop();
        super.removeFromView();
    }

    override measure(): void {
        super.measure();
        const scale = Math.min(1, this.figureHeight / SHADOW_FITS);
        if (this.shadowImg && scale && this.shadowImg.scale.x !== scale) this.shadowImg.scale.set(scale);
    }

    /** What burns at its feet and over its head. */
    addSpecialEff(): void {
        const { jiaoshangtexiao, overheadeffects } = this.fighterObject.config;
        this.feetEffect.show(jiaoshangtexiao);
        this.headEffect.show(overheadeffects, { y: HEAD });
    }

    /** Marks what can be collected, as long as it can. */
    showCaijiEff(): void {
        const { _caijiEff, fighterObject } = this;
        const isMarked =
            CommonUtils.checkIsCJ(this) && MAY_COLLECT.includes(gd.cangbaotu.checkCanPick(fighterObject.config, this));
        if (isMarked !== (_caijiEff.effect !== null)) _caijiEff.show(isMarked ? COLLECT : 0, { y: 25 });
    }

    override die(): void {
        this._circleEffect.clear();
        this.showCaijiEff();
        this.speech.stop();
        this.removeShadow();
        const { effect } = this.fighterObject.config;
        if (!effect) {
            super.die();
            return;
        }
        this.stopMove();
        this.fall();
        this.dieEnd();
        if (this.isDieEffectShown) return;
        this.isDieEffectShown = true;
        SceneEffectManager.Instance.addEffect(effect, null, this.x, this.y, SceneLayer.effectsAbove, ONCE);
    }

    override dispose(): void {
        if (this.isDisposed) return;
        const record = this.fighterObject;
        this.speech.stop();
        this._entityInfo?.removeEclipse();
        super.dispose();
        if (record instanceof MonsterObject) record.dispose();
    }

    protected override get blocksCell(): boolean {
        return !this.cancross && !this.fighterObject.isDead;
    }

    protected override redress(): void {
        const { config, model, bianshenModel } = this.fighterObject;
        if (!this.animal) return;
        this.animal.scale = (config.show || 100) / 100;
        this.animal.shadowDisabled = config.shadow !== '';
        if (this.setLayer(0, bianshenModel || model || config.model)) this.replay();
    }

    protected override initInfo(plate: EntityInfo): void {
        const { name, nameColor, truehp, maxHp, titleId } = this.fighterObject;
        plate.setTexts(EntityInfoType.MONSTERNAME, name, false, nameColor || undefined);
        this.showName(Boolean(gd.player.getSetState(Setting.monsterNames)));
        plate.setBlood(truehp, maxHp);
        if (titleId > 0) this.checkSystemSet(Setting.titles);
    }

    private get canShowBar(): boolean {
        const { type, fixHurt } = this.fighterObject.config;
        return fixHurt !== NO_BAR && type !== BARLESS;
    }

    private showName(isShown: boolean): void {
        if (isShown && this.fighterObject.config.type !== CROWD) this._entityInfo?.showText(EntityInfoType.MONSTERNAME);
        else this._entityInfo?.hideText(EntityInfoType.MONSTERNAME);
    }

    private removeShadow(): void {
        this.shadowImg?.destroy();
        this.shadowImg = null;
    }
}

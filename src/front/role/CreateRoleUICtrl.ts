import { isOn, js_gameVars } from '#front/settings';
import { cover } from '#front/shared/cover';
import type { Button } from '#kit/Button';
import type { Group } from '#kit/Group';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import { Component } from '#kit/skins/Component';
import { skinned } from '#kit/skins/skinned';
import type { Long } from '#net/messages/Long';
import { clock, type Timer } from '#platform/clock';
import { filters } from '#platform/filters';
import { stage } from '#platform/stage';
import { Hero } from './Hero';
import { startLoad } from './roleMusic';
import { CAREER_NAMES, lastSlot, type SlotIndex, slotOf, slotsOf } from './roles';
import { showSplash } from './splash';

/** What the role screen asks of whoever shows it. */
interface RoleActions {
    /** New roles need an invitation code. */
    needsCode(): boolean;
    enter(uid: Long): void;
    /** `code`: an invitation code where the server wants one. */
    create(name: string, sex: number, career: number, code: string | null): void;
    /** Asks for a proposed name, which comes through `nameProposed`. */
    askName(sex: number): void;
    /** Back to the choice of a server; false: that is not possible here. */
    leave(): boolean;
    /** Restoring or deleting a role is up to the operator; false: nobody is there to do it. */
    service(): boolean;
}

/** Seconds until a new role is made by itself. */
const COUNTDOWN = 30;
const [CHOSEN, OTHER] = [0xffe400, 0xffffff];
const TIP_STAYS = 2000;
const CODE_REFUSED = 1026;
/** Where a figure stands in its slot. */
const FEET = { x: 210, y: 492 };
/** How far the panel and the slots stand from the middle. */
const ASIDE = 330;
const SLOT_ASIDE = 250;
const ABOUT = [
    '',
    '战士是三职业中血量最厚的职业，\n单挑BOSS无压力！',
    '法师是三职业中杀怪效率最高的职业，\n群攻魔法刷刷刷！',
    '道士是三职业中唯一可以召唤的职业，\n带上小弟一起冲！',
];

/** Chooses one of the account's two roles, or makes a new one. */
export class CreateRoleUICtrl extends skinned(Component, 'CreateRoleUICtrlSkin') {
    nowsex = 1;
    nowcarrer = 1;
    selectindex: SlotIndex = 1;
    nowuid: Long | null = null;
    /** Seconds left. */
    time = 0;
    private timeOut: Timer | null = null;
    private timekey: Timer | null = null;
    private _code = '';
    /** The slot that a new role is being made for. */
    private making: SlotIndex | null = null;
    private roleCount = -1;
    /** A name that the player wrote stays; a proposed one makes room for the next. */
    private hasTyped = false;
    private refusedName = '';
    private readonly heroes = { 1: new Hero(), 2: new Hero() };

    constructor(private readonly actions: RoleActions) {
        super();
    }

    override createChildren(): void {
        super.createChildren();
        this.bgImg.onLoaded(() => this.onResize(stage.width, stage.height));
        this.txt_qufu.text = js_gameVars.qufunameshow ?? '';
        this.txt_input.enabled = !isOn(js_gameVars.disableRoleNameInput);
        this.grp_err.visible = this.text_err.visible = false;
        this.eff_grp0.addChild(Object.assign(this.heroes[1], FEET));
        this.eff_grp1.addChild(Object.assign(this.heroes[2], FEET));
        this.eff_start.play();
        this.onDispose(startLoad());
        this.wire();
        this.rolesListed();
        showSplash(this.img_splash, this.grp1);
    }

    /** The list has come, perhaps again after a lost connection: a role that is being made stays as it is. */
    rolesListed(): void {
        const list = js_gameVars.createRoleMsg;
        const count = slotsOf(list).length;
        this.setWaiting(false);
        if (this.making && count === this.roleCount) {
            this.restartCountdown();
            return;
        }
        this.roleCount = count;
        this.selectindex = lastSlot(list);
        this.initInfo();
    }

    initInfo(): void {
        if (this.roleCount === 0) this.openPanel(1);
        else this.choose(this.selectindex);
    }

    /** A proposed name has come. */
    nameProposed(name: string): void {
        if (this.making && !this.hasTyped) this.txt_input.text = name;
    }

    /** The server refused the new role, or the chosen one. */
    refused(text: string): void {
        this.setWaiting(false);
        if (!this.making) {
            this.errtips(text);
            return;
        }
        this.refusedName = this.txt_input.text;
        this.text_err.text = text;
        this.text_err.visible = true;
        this.restartCountdown();
    }

    /** The server says something. Whoever waits for an answer may have been refused. */
    told(text: string): void {
        if (this.btn_start.enabled) this.errtips(text);
        else this.refused(text);
    }

    /** For the server's other answers: its word on the invitation code. */
    setinfo({ cmd }: { cmd: number }): void {
        if (cmd !== CODE_REFUSED) return;
        this.setWaiting(false);
        this.code_gro.visible = true;
        this.errtips('邀请码不正确');
    }

    errtips(text: string): void {
        this.txt_err.text = text;
        this.grp_err.visible = true;
        clock.cancel(this.timekey);
        this.timekey = clock.after(TIP_STAYS, () => {
            this.grp_err.visible = false;
        });
    }

    /** Counts down from `time`; at its end the role is made. */
    setTimeLimit(): void {
        this.stopCountdown();
        this.txt_limitTime.visible = true;
        this.tick();
        this.timeOut = clock.every(1000, () => this.tick());
    }

    checkCreateRole(): void {
        const code = this.actions.needsCode() ? this._code : null;
        this.stopCountdown();
        this.code_gro.visible = code === '';
        if (code === '') {
            this.errtips('请输入邀请码');
            return;
        }
        this.setWaiting(true);
        this.text_err.visible = false;
        this.actions.create(this.txt_input.text, this.nowsex, this.nowcarrer, code);
    }

    /** Makes a second role. */
    createrole(): void {
        if (this.roleCount > 1) return;
        this.openPanel(slotOf(js_gameVars.createRoleMsg, 1) ? 2 : 1);
        this.actions.askName(this.nowsex);
    }

    startgame(): void {
        if (this.making) {
            if (js_gameVars.createRoleMsg?.randomRoleName) this.checkCreateRole();
        } else if (this.nowuid) {
            this.setWaiting(true);
            this.actions.enter(this.nowuid);
        }
    }

    returnqufu(): void {
        if (!this.actions.leave()) this.errtips('请联系客服');
    }

    onResize(width: number, height: number): void {
        cover(this.bgImg, width, height);
        Object.assign(this.grp_safe, { left: stage.safe.left, right: stage.safe.right });
    }

    override dispose(): void {
        this.stopCountdown();
        clock.cancel(this.timekey);
        super.dispose();
    }

    private wire(): void {
        const service = (): void => {
            if (!this.actions.service()) this.errtips('请联系客服');
        };
        for (const part of [this.img_role1, this.btn_choose1]) part.onTap(() => this.choose(1));
        for (const part of [this.img_role2, this.btn_choose2]) part.onTap(() => this.choose(2));
        this.btn_start.onTap(() => this.startgame());
        this.btn_create.onTap(() => this.createrole());
        this.btn_return.onTap(() => this.returnqufu());
        this.btn_huifu.onTap(service);
        this.btn_delete.onTap(service);
        this.btn_tj.onTap(() => this.checkCreateRole());
        this.btn_close.onTap(() => this.choose(this.selectindex));
        this.btn_random.onTap(() => {
            this.hasTyped = false;
            this.text_err.visible = false;
            this.actions.askName(this.nowsex);
        });
        this.txt_input.onChange(() => {
            this.hasTyped = true;
            this.text_err.visible = false;
        });
        this.rg_carrer.onChange(career => this.changeLook(Number(career), this.nowsex));
        this.rg_sex.onChange(value => {
            const sex = Number(value);
            if (sex !== this.nowsex && !this.hasTyped) this.actions.askName(sex); // a man's name is none for a woman
            this.changeLook(this.nowcarrer, sex);
        });
        this.btn_ok.onTap(() => {
            this.takeCode();
            this.checkCreateRole();
        });
        this.btn_back.onTap(() => this.takeCode());
    }

    private takeCode(): void {
        this._code = this.txt_code.text;
        this.code_gro.visible = false;
    }

    private openPanel(slot: SlotIndex): void {
        this.making = slot;
        this.hasTyped = false;
        this.refusedName = '';
        this.text_err.visible = false;
        this.txt_input.text = js_gameVars.createRoleMsg?.randomRoleName ?? '';
        this.create_grp.horizontalCenter = slot === 1 ? ASIDE : -ASIDE;
        this.btn_close.visible = this.roleCount > 0;
        this.showSlots();
        this.changeLook(1 + Math.floor(Math.random() * 3), this.nowsex);
    }

    /** Shows what the new role will look like, and gives the player time to look. */
    private changeLook(career: number, sex: number): void {
        this.nowcarrer = career;
        this.nowsex = sex;
        this.rg_carrer.selectedValue = career;
        this.rg_sex.selectedValue = sex;
        [this.txt_carrer1, this.txt_carrer2, this.txt_carrer3].forEach((label, index) => {
            label.color = index + 1 === career ? CHOSEN : OTHER;
        });
        [this.txt_sex1, this.txt_sex2].forEach((label, index) => {
            label.color = index + 1 === sex ? CHOSEN : OTHER;
        });
        this.txt_about.text = ABOUT[career] ?? '';
        if (this.making) this.heroes[this.making].show(career, sex, true);
        this.restartCountdown();
    }

    private choose(index: SlotIndex): void {
        const slot = slotOf(js_gameVars.createRoleMsg, index);
        if (!slot) return;
        this.making = null;
        this.stopCountdown();
        this.selectindex = index;
        this.nowuid = slot.uid;
        this.showSlots();
    }

    private showSlots(): void {
        this.create_grp.visible = this.making !== null;
        this.grp_start.horizontalCenter = this.making ? SLOT_ASIDE * (this.making === 1 ? -1 : 1) : 0;
        this.btn_create.visible = !this.making && this.roleCount === 1;
        this.btn_create.horizontalCenter = slotOf(js_gameVars.createRoleMsg, 1) ? SLOT_ASIDE : -SLOT_ASIDE;
        this.btn_return.visible = this.making !== 2; // the panel stands there
        this.btn_huifu.visible = this.btn_delete.visible = !this.making;
        for (const index of [1, 2] as const) {
            const { info, name, level, career, still, grey, choose, dais } = this.partsOf(index);
            const slot = this.making ? null : slotOf(js_gameVars.createRoleMsg, index);
            const isChosen = slot !== null && index === this.selectindex;
            info.visible = slot !== null;
            dais.visible = !this.making || index === this.making;
            still.visible = grey.visible = choose.visible = slot !== null && !isChosen;
            if (!isChosen && index !== this.making) this.heroes[index].clear();
            if (!slot) continue;
            name.text = slot.name;
            level.text = slot.level;
            career.text = CAREER_NAMES[slot.career] ?? '';
            if (isChosen) this.heroes[index].show(slot.career, slot.sex);
            else still.source = grey.source = `img_carrer${slot.career}_${slot.sex}`;
            grey.filters = [filters.gray];
        }
    }

    private partsOf(index: SlotIndex): SlotParts {
        return index === 1
            ? {
                  info: this.grp_info1,
                  name: this.txt_name0,
                  level: this.txt_level0,
                  career: this.txt_c0,
                  still: this.img_role1,
                  grey: this.img_roleg1,
                  choose: this.btn_choose1,
                  dais: this.img_dais1,
              }
            : {
                  info: this.grp_info2,
                  name: this.txt_name1,
                  level: this.txt_level1,
                  career: this.txt_c1,
                  still: this.img_role2,
                  grey: this.img_roleg2,
                  choose: this.btn_choose2,
                  dais: this.img_dais2,
              };
    }

    /** After a request nothing else is asked until the server has answered, or the connection is new. */
    private setWaiting(isWaiting: boolean): void {
        this.btn_tj.enabled = this.btn_start.enabled = !isWaiting;
        if (isWaiting) this.stopCountdown();
    }

    private tick(): void {
        if (this.txt_input.isFocused) this.time = COUNTDOWN; // whoever writes a name is there
        this.txt_limitTime.text = `(${this.time})`;
        if (--this.time >= 0) return;
        this.stopCountdown();
        if (this.txt_input.text !== this.refusedName) this.checkCreateRole();
        else {
            this.hasTyped = false; // nobody is there to think of another name
            this.actions.askName(this.nowsex);
            this.restartCountdown();
        }
    }

    private restartCountdown(): void {
        this.time = COUNTDOWN;
        if (this.making) this.setTimeLimit();
    }

    private stopCountdown(): void {
        clock.cancel(this.timeOut);
        this.timeOut = null;
        this.txt_limitTime.visible = false;
    }
}

interface SlotParts {
    info: Group;
    name: Label;
    level: Label;
    career: Label;
    still: Image;
    grey: Image;
    choose: Button;
    dais: Image;
}

import { gd } from '#core/gd';
import { Component } from '#kit/skins/Component';
import { skinned } from '#kit/skins/skinned';

export interface MeleeMonster {
    name: string;
    monsterid: number;
    isDie: boolean;
    /** Of its health, in percent. */
    hpPercent: number;
    x: number;
    y: number;
}

/** How much health a monster of the melee has left; a tap on its name leads there. */
export class ZhenYingLuanDouTitleItem extends skinned(Component, 'ZhenYingLuanDouTitleItemSkin') {
    private monster: MeleeMonster | null = null;

    show(monster: MeleeMonster): void {
        if (!this.monster) {
            this.create();
            this.label_name.onTap(() => this.go());
        }
        this.monster = monster;
        const { name, hpPercent, isDie } = monster;
        this.img_die.visible = isDie;
        this.label_name.runs = [{ text: name, underline: true }];
        Object.assign(this.img_bar, { maximum: 100, value: hpPercent });
        this.label_percent.text = `${hpPercent}%`;
    }

    private go(): void {
        const { monster } = this;
        if (monster && !monster.isDie) gd.map.gotoStagePoint(monster.x, monster.y, gd.map.curMapId);
    }
}

/** The same for the boss of a side, who is shown larger. */
export class ZhenYingLuanDouTitleItem2 extends ZhenYingLuanDouTitleItem {
    constructor() {
        super();
        this.skinName = 'ZhenYingLuanDouTitleItem2Skin';
    }
}

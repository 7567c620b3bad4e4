/*
 * Opens two further windows, shows or hides a fixed group of screen layers, and switches a
 * movement test on or off. The settings of the test live in the shared moveTest object and not in
 * the window, so refr copies them into the controls and the listeners write them back.
 */
import { uim } from '#core/late';
import { baseLayer } from '#core/MainLayer';
import { UIType } from '#core/registries/UIType';
import { skinned } from '#kit/skins/skinned';
import { moveTest } from '#world/entities/moveTest';
import { MasterTool } from './MasterTool';

const USUAL_INTERVAL = 210;
const LEAST_INTERVAL = 10;

/** The tools of the game masters, the layers of the screen, and a test of steps. */
export class GmPop extends skinned(MasterTool, 'GmPopSkin') {
    /** What is hidden and shown together. */
    static readonly layerArr = ['main', 'special', 'npc', 'tips'] as const;

    static showLayer(visible: boolean): void {
        for (const name of GmPop.layerArr) baseLayer.setVisible(name, visible);
    }

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => uim.show(UIType.GmNetPop), this.btn_net);
        this.addAutoEventListener(() => uim.show(UIType.GmNpcPop), this.btn_npc);
        this.addAutoEventListener(() => GmPop.showLayer(this.check_layers.selected), this.check_layers);
        this.addAutoEventListener(this.testSteps, this.check_move);
        this.hold(this.txt_interval.onChange(() => this.setInterval()));
        this.check_layers.selected = true;
    }

    override refr(): void {
        super.refr();
        this.check_move.selected = moveTest.testMoveOpen;
        // An interval of 0 counts as unset and shows as 210.
        this.txt_interval.text = moveTest.testMoveInterval || USUAL_INTERVAL;
    }

    private testSteps(): void {
        // Both flags take the value of the one box, so this window cannot turn on either alone.
        moveTest.testMoveOpen = moveTest.testSpeedUp = this.check_move.selected;
        this.setInterval();
    }

    private setInterval(): void {
        const interval = Number(this.txt_interval.text);
        // An empty field gives 0 and a word gives NaN; both fail the comparison, as 9 does, and
        // the former interval stays.
        if (interval >= LEAST_INTERVAL) moveTest.testMoveInterval = interval;
    }
}

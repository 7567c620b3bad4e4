/*
 * Brings the front up in a fixed order: stage, root group, resources, notch, steps, then the entry
 * logic. The root group follows the stage's size and passes each resize on to the current scene.
 * While the resources load, a mini-game host shows a spinner; a failed load asks the player and
 * tries again until it succeeds. What the first screen does not need is loaded last, and nothing
 * waits for it.
 */
import { MessageID } from '#front/login/MessageID';
import { qufu } from '#front/qufu';
import { isMiniGame, isOn, js_gameVars, numberOf } from '#front/settings';
import { ask } from '#front/shared/ask';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Rect } from '#kit/Rect';
import { host } from '#platform/host';
import { loader } from '#platform/loader';
import { native } from '#platform/native';
import { stage } from '#platform/stage';
import { Easing, removeTweens, tween } from '#platform/tween';
import { startQFLogic } from './entry';
import { FrontSteps } from './FrontSteps';
import { CONFIG, openStage } from './openStage';
import { SceneManager } from './SceneManager';

const SPINNER = 'resource/img/bg_load_1.png';
const SPINNER_MIDDLE = 35;

/** The front's document object: everything that it shows stands in here. */
export class QuFuMain extends Group {
    /** Opens the stage in `place`, loads what the first screen needs, and goes to it. */
    async start(place: HTMLElement): Promise<void> {
        // The settings module puts an empty object where the page gave none, so an object without
        // keys means that nothing was set.
        if (!Object.keys(js_gameVars).length) throw new Error('settings.js is missing, or sets nothing');
        const opened = openStage(place);
        // Starts before the stage is awaited, so both run side by side.
        const resources = this.loadResources();
        await opened;
        stage.root.addChild(this.view);
        SceneManager.root = this;
        stage.onResize(() => this.resize());
        this.resize();
        if (isMiniGame()) this.showSpinner();
        // The first round takes the load already under way; each further round begins a new one
        // after the player has confirmed.
        for (let isThere = await resources; !isThere; isThere = await this.loadResources())
            await ask({ title: '网络连接', text: '无法加载游戏资源，请检查网络后重试', confirm: '重新连接' });
        qufu.wxFirstImg?.dispose();
        // Must come before the entry logic: SceneManager.place hands out the container made here,
        // and views added earlier would stand in the root instead.
        this.coverNotch();
        new FrontSteps();
        if (isOn(js_gameVars.isAdroid)) native.on(MessageID.ResLoginOut, () => host.reload());
        startQFLogic();
        void loader.load('later');
    }

    private async loadResources(): Promise<boolean> {
        // The preload group is asked for only after the configuration has loaded.
        return (await loader.config(CONFIG)) && (await loader.load('preload'));
    }

    private resize(): void {
        Object.assign(this, { width: stage.width, height: stage.height });
        // The band hangs on the stage's root, outside this group, so its height has to be set by
        // hand.
        if (qufu.qufuLeftRet) qufu.qufuLeftRet.height = stage.height;
        SceneManager.resize();
    }

    private showSpinner(): void {
        const spinner = this.addChild(new Image(SPINNER));
        Object.assign(spinner, {
            pivotX: SPINNER_MIDDLE,
            pivotY: SPINNER_MIDDLE,
            x: stage.width / 2,
            y: stage.height / 2,
        });
        tween<Image>(spinner).to({ rotation: 360 }, 1000, Easing.Sinusoidal.Out).set({ rotation: 0 }).loop();
        // The turning loops without end, so disposing of the spinner has to stop it.
        spinner.onDispose(() => removeTweens(spinner));
        qufu.wxFirstImg = spinner;
    }

    /** A mini-game host's notch gets a black band, and the scenes stand beside it. */
    private coverNotch(): void {
        // A notch of 40 gives a band 40 wide and a container that begins at 40. Once a container
        // exists, nothing is added again.
        const notch = numberOf(js_gameVars.adaptationBang);
        if (!isMiniGame() || notch <= 0 || qufu.qufuContainer) return;
        qufu.qufuContainer = this.addChild(Object.assign(new Group(), { left: notch, right: 0, top: 0, bottom: 0 }));
        qufu.qufuLeftRet = Object.assign(new Rect(), { width: notch, height: stage.height });
        stage.root.addChild(qufu.qufuLeftRet.view);
    }
}

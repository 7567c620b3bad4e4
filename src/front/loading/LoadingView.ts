import { qufu } from '#front/qufu';
import { isOn, js_gameVars } from '#front/settings';
import { cover } from '#front/shared/cover';
import { publicationNotice, richText, showAge } from '#front/shared/texts';
import { Component } from '#kit/skins/Component';
import { skinned } from '#kit/skins/skinned';
import { clock } from '#platform/clock';
import { stage } from '#platform/stage';

/** Where the fill begins in the bar's frame. */
const FILL_LEFT = 50;
const TIP_STAYS = 1000;

/** What the player sees while the game loads: how far it is, and something to read. */
export class LoadingView extends skinned(Component, 'LoadingViewSkin') {
    readonly PREGRESS_W = 923;
    /** Width of the part that is full. */
    showsize = 0;
    private _wordsUpdateTime = 0;
    private readonly _words = [
        '正在确认武将存活数量，请耐心等待！',
        '完成逐鹿天下任务，可以解锁更高级的大陆地图！',
        '打败首领有机会获得稀有的装备！',
        '战士是三职业中血量最厚的职业，单挑BOSS无压力！',
        '法师是三职业中杀怪效率最高的职业，群攻魔法刷刷刷！',
        '道士是三职业中唯一可以召唤的职业，带上小弟一起冲！',
        '开启自动战斗，练级更加轻松！',
        '集齐文韬和武略，纵横三国平乱世！',
        '福利BOSS复活了，超多奖励等你去挑战！',
        '正在前往战场······',
    ];

    override createChildren(): void {
        super.createChildren();
        this.progress_gro.visible = !isOn(js_gameVars.iosGs);
        if (js_gameVars.bgImg) this.bgImg.source = js_gameVars.bgImg;
        this.bgImg.onLoaded(() => this.onResize(stage.width, stage.height));
        this.setBar(0);
        this.showNotices();
        this.img_age.onTap(() => {
            this.tip_gro.visible = !this.tip_gro.visible;
        });
        this.btn_close.onTap(() => {
            this.tip_gro.visible = false;
        });
    }

    /** The age advice and the publication notice, once the operator's list has brought them; phones have no room for them. */
    showNotices(): void {
        const isPhone = isOn(js_gameVars.isMobile);
        this.txtcopyright.text = isPhone ? '' : publicationNotice();
        this.txtcopyright.visible = this.txtcopyright.text !== '';
        if (this.txtcopyright.visible) this.grp_bottom.bottom = 6;
        this.img_age.visible = !isPhone;
        if (isPhone) return;
        showAge(this.img_age);
        this.txt_tip.runs = richText(qufu.agetips.next8 ?? '');
    }

    showPregress(loaded: number, total: number): void {
        if (!this.isCreated) return;
        this.setBar(total > 0 ? (loaded / total) * this.PREGRESS_W : 0);
        if (clock.now <= this._wordsUpdateTime) return;
        this._wordsUpdateTime = clock.now + TIP_STAYS;
        this.txt_show.text = this._words[Math.floor(Math.random() * this._words.length)] ?? '';
    }

    setText(text: string): void {
        if (!this.isCreated) return;
        this.setBar(0);
        this.txt_show.text = text;
    }

    onResize(width: number, height: number): void {
        cover(this.bgImg, width, height);
        Object.assign(this.grp_safe, { left: stage.safe.left, right: stage.safe.right });
    }

    private setBar(size: number): void {
        this.showsize = size;
        this.rect_1.x = FILL_LEFT + size - this.PREGRESS_W;
    }
}

let shared: LoadingView | null = null;

/** One view for connecting and for loading, so that nothing flickers in between. */
export function sharedLoadingView(): LoadingView {
    if (!shared || shared.isDisposed) shared = new LoadingView();
    return shared;
}

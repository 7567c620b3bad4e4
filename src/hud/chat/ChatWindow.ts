import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { isMiniGame } from '#core/settings';
import type { Button } from '#kit/Button';
import { needs } from '#kit/skins/skinned';
import type { TextInput } from '#kit/TextInput';
import type { Long } from '#net/messages/Long';
import { clock } from '#platform/clock';
import { adapterFunction } from '#platform/host';
import { UIBase } from '#ui/UIBase';
import { checkWords, pauseLeft, pauseOf, remember, say, sharePlace } from './sending';

const SEND = '发送';
/** An emoji is added to at most so many characters. */
const ROOM = 32;

interface Parts {
    txt_input: TextInput;
    btn_send: Button;
    btn_pos: Button;
    btn_bag: Button;
}

/** What both chat windows share: saying something, and the pause after it. */
export abstract class ChatWindow extends needs<Parts>()(UIBase) {
    /** The channel on which things are said. */
    curSendType = 1;
    /** Length of the pause after a line, in seconds. */
    sendMsgCD = 10;
    protected readonly isMobile: boolean = false;
    private stopPause: (() => void) | null = null;
    /** Steps back through what was said; 0: none yet. */
    private stepsBack = 0;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.send, this.btn_send);
        this.addAutoEventListener(this.sendPlace, this.btn_pos);
    }

    override refr(): void {
        super.refr();
        this.stopPause = null;
        this.startPause();
    }

    /** Puts an emoji behind what is typed. */
    setInputTxt(emojiName: string): void {
        if ([...this.txt_input.text].length <= ROOM) this.addText(`#${emojiName}`);
    }

    /** Puts a text behind what is typed. */
    addText(text: string): void {
        const { txt_input } = this;
        txt_input.write(txt_input.text + text);
    }

    /** Says something, or shows things of the bag and worn ones. */
    doSend(text: string, lids: Long[] = [], positions: number[] = []): void {
        if (pauseLeft(this.sendMsgCD) > 0) return;
        say(this.curSendType, text, lids, positions);
        gd.chat.lastSendMsgTime = clock.now;
        this.startPause();
    }

    /** Says what is typed. */
    protected send(): void {
        const text = checkWords(this.txt_input.text, this.curSendType, this.isMobile);
        if (text === null) return;
        const check = isMiniGame() ? adapterFunction('checkMsg') : null;
        if (check) check(text, () => this.sendChecked(text));
        else this.sendChecked(text);
    }

    /** Shows what was said before, the newest text first. */
    protected showEarlier(steps = 1): void {
        const { sendMsgHistory: said } = gd.chat;
        this.stepsBack = Math.max(1, Math.min(said.length, this.stepsBack + steps));
        const text = said[said.length - this.stepsBack];
        if (text) this.txt_input.text = text;
    }

    /** For another channel. */
    protected setPause(channel: number): void {
        this.sendMsgCD = pauseOf(channel);
        this.startPause();
    }

    private sendChecked(text: string): void {
        this.doSend(text);
        remember(text);
        this.stepsBack = 0;
        if (!this.isDisposed) this.txt_input.text = '';
    }

    /** Tells where the player stands. */
    sendPlace(): void {
        if (pauseLeft(this.sendMsgCD) > 0) return;
        sharePlace(this.curSendType);
        gd.chat.lastSendMsgTime = clock.now;
        this.startPause();
    }

    /** Nothing can be said until the pause is over; it outlives the window. */
    private startPause(): void {
        if (!this.inView) return;
        const isOver = this.showPause();
        if (!isOver) this.stopPause ??= this.every(1000, () => this.showPause());
    }

    private showPause(): boolean {
        const left = pauseLeft(this.sendMsgCD);
        const isOver = left <= 0;
        for (const button of [this.btn_send, this.btn_pos, this.btn_bag]) button.enabled = isOver;
        this.btn_send.label = isOver ? Lang.get(SEND) : String(left);
        if (isOver) {
            this.stopPause?.();
            this.stopPause = null;
        }
        return isOver;
    }
}

import { SceneManager } from '#front/start/SceneManager';
import { Component } from '#kit/skins/Component';
import { skinned } from '#kit/skins/skinned';
import { host } from '#platform/host';
import { leaveTextField } from '#platform/input';
import { pictures } from '#platform/pictures';

interface Question {
    title?: string;
    text: string;
    confirm: string;
    /** Adds a second button that answers false. */
    cancel?: string;
}

class AskView extends skinned(Component, 'AskViewSkin') {
    /** Shows the question and calls `answer` once. */
    ask({ title = '提示', text, confirm, cancel = '' }: Question, answer: (yes: boolean) => void): void {
        this.create();
        this.txt_title.text = title;
        this.txt_text.text = text;
        this.btn_ok.label = confirm;
        this.btn_cancel.label = cancel;
        this.btn_cancel.visible = cancel !== '';
        for (const [button, yes] of [
            [this.btn_ok, true],
            [this.btn_cancel, false],
        ] as const)
            button.onTap(() => {
                this.dispose();
                answer(yes);
            });
    }
}

/** Puts a question in the player's way; where the front's pictures could not be loaded, the host asks it. */
export function ask(question: Question): Promise<boolean> {
    if (!SceneManager.root || !pictures.get('panel_small')) return host.dialog({ title: '提示', ...question });
    const { root } = SceneManager;
    leaveTextField(); // it would lie over the question
    return new Promise(resolve => {
        const view = new AskView();
        view.ask(question, resolve);
        root.addChild(view);
    });
}

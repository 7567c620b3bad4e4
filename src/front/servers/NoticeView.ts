/*
 * Fetches the operator's notices, lists their titles and shows the text of the selected one,
 * starting with the first.
 */
import { qufu } from '#front/qufu';
import { richText } from '#front/shared/texts';
import { Component } from '#kit/skins/Component';
import { skinned } from '#kit/skins/skinned';
import { http } from '#platform/http';
import { ServerTabRender } from './ServerTabRender';

interface OperatorNotice {
    title?: string;
    desc?: string;
}

/** The operator's news. */
export class NoticeView extends skinned(Component, 'NoticeViewSkin') {
    override createChildren(): void {
        super.createChildren();
        this.list.itemRenderer = ServerTabRender;
        for (const button of [this.btn_close, this.btn_sure]) button.onTap(() => this.dispose());
        // The buttons are wired before this, so the panel can be closed even without an address.
        if (!qufu.noticeurl) return;
        http.json<Record<string, OperatorNotice>>(qufu.noticeurl, file => {
            if (file && !this.isDisposed) this.showAll(Object.values(file));
        });
    }

    private showAll(notices: readonly OperatorNotice[]): void {
        // Titles keep the order of `notices`, so an index in the list is also the index of the
        // notice.
        this.list.items = notices.map(({ title = '' }) => ({ name: title }));
        this.list.onSelect(index => this.show(notices[index]));
        this.list.selectedIndex = 0;
        this.show(notices[0]);
    }

    /**
     * The defaults cover an empty file, where `notices[0]` is undefined: title and text are then
     * cleared.
     */
    private show({ title = '', desc = '' }: OperatorNotice = {}): void {
        this.kf_text.text = title;
        this.txt_content.runs = richText(desc);
    }
}

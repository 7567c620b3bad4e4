/*
 * Shows the login screen and, when its signals ask for them, lays the server list or the notices
 * over it as children.
 */
import { EnterGameInstance } from '#front/login/EnterGameInstance';
import { SceneBase, SceneManager } from '#front/start/SceneManager';
import { BgView } from './BgView';
import { NoticeView } from './NoticeView';
import { SelectView } from './SelectView';

/** The login screen, and the server list and the notices over it. */
export class SelectServerScene extends SceneBase {
    readonly view = new BgView();

    override show(): void {
        const { view } = this;
        view.openSelect.add(() => {
            const list = new SelectView();
            // No check is repeated here, as `BgView` sends `openSelect` from within `whenAllowed`.
            list.chosen.add(server => EnterGameInstance.Instance.enterGame(server));
            view.addChild(list);
        });
        view.openNotice.add(() => view.addChild(new NoticeView()));
        // Added after the listeners, because the view may send `openNotice` while building its
        // children.
        SceneManager.place.addChild(view);
    }

    override hide(): void {
        this.view.dispose();
    }

    override onResize(width: number, height: number): void {
        this.view.onResize(width, height);
    }

    override say(text: string): void {
        // Kind 2 makes the line red, and 3000 keeps it twice as long as the default.
        this.view.errtips(text, 2, 3000);
    }
}

/*
 * Connects the entry into a server with the role login and picks the screen for each answer. The
 * constructor hooks into the shared entry: a good connection begins the login, and having nobody
 * to log in goes straight to loading. The answers of the login then come back as calls on this
 * object, which settle the awaited answer and change the scene or pass the news to the one that
 * shows.
 */
import { LoadingScene } from '#front/loading/LoadingScene';
import { EnterGameInstance } from '#front/login/EnterGameInstance';
import { QFPlatformManager } from '#front/login/QFPlatformManager';
import { type LoginSteps, RoleLogin } from '#front/login/RoleLogin';
import { RoleScene } from '#front/role/RoleScene';
import { SelectServerScene } from '#front/servers/SelectServerScene';
import { js_gameVars } from '#front/settings';
import { ask } from '#front/shared/ask';
import { SceneManager } from './SceneManager';

const CODE_REFUSED = 1026;

/** Leads from screen to screen as the server answers. */
export class FrontSteps implements LoginSteps {
    private readonly entry = EnterGameInstance.Instance;
    readonly login = new RoleLogin(this);

    constructor() {
        this.entry.onConnectOk = () => this.login.begin();
        this.entry.onNobody = () => this.load();
    }

    asked(): void {
        this.entry.handler.answer.expect();
    }

    showRoles(): void {
        this.entry.handler.answer.settle();
        // A role screen that already shows is told of the new list; otherwise a new one is opened.
        if (this.roles) this.roles.rolesListed();
        else SceneManager.changeScene(new RoleScene(this.login));
    }

    showRandomName(name: string): void {
        this.roles?.nameProposed(name);
    }

    codeRefused(): void {
        this.entry.handler.answer.settle();
        this.roles?.setinfo({ cmd: CODE_REFUSED });
    }

    accepted(): void {
        this.entry.handler.answer.settle();
        this.load();
    }

    /** The login screen lets the player try again; from anywhere else the same login is tried anew. */
    async loginRefused(text: string): Promise<void> {
        // The handler rests and the connection closes before the player is told, so the next try
        // starts from a closed connection.
        const { connection, handler } = this.entry;
        handler.rest();
        connection.disconnect();
        if (QFPlatformManager.Instance.canLogin) js_gameVars.username = js_gameVars.token = ''; // the next try begins with a new token
        const { scene } = SceneManager;
        if (scene instanceof SelectServerScene) scene.say(text);
        else {
            // The question has one button, so the code waits here until it is pressed; only then
            // does the login run again and the connection reopen.
            await ask({ title: '登录失败', text, confirm: '重新连接' });
            this.entry.whenLoggedIn(() => connection.reconnect());
        }
    }

    roleRefused(text: string): void {
        this.entry.handler.answer.settle();
        // The getter reads the current scene anew, so the line below reaches the screen that was
        // just opened.
        if (!this.roles) SceneManager.changeScene(new RoleScene(this.login));
        this.roles?.refused(text);
    }

    say(text: string): void {
        const { scene } = SceneManager;
        if (scene?.say) {
            this.entry.handler.answer.settle(); // it may be a refusal: the player can try again
            scene.say(text);
        } else void ask({ text, confirm: '确定' });
    }

    /**
     * Is null while another screen shows; callers use `?.`, and their news is then dropped.
     */
    private get roles(): RoleScene['view'] | null {
        const { scene } = SceneManager;
        return scene instanceof RoleScene ? scene.view : null;
    }

    /**
     * A loading screen that already shows starts the game logic at once. A new one gets a test for
     * being ready: the connection stands, and the role is accepted or there is no username to log
     * in with.
     */
    private load(): void {
        const { scene } = SceneManager;
        if (scene instanceof LoadingScene) scene.startGameLogic();
        else
            SceneManager.changeScene(
                new LoadingScene(
                    this.entry,
                    () => this.entry.connection.connected() && (this.login.isAccepted || !js_gameVars.username),
                    () => this.login.end(),
                ),
            );
    }
}

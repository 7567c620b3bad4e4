import { clock } from '#platform/clock';
import { loader } from '#platform/loader';
import { Action } from './actions';

/** What is drawn of a model. */
export interface ModelConfig {
    actions: readonly number[];
    /** 5: up to down, the other three are mirrored. 1: one picture serves all. */
    directions: number;
    /** Scale in percent by action, in place of the figure's own. */
    show?: Readonly<Record<number, number>>;
    /** What its pictures' names end in, if not ".png". */
    ending?: string;
}

const FILE = 'resource/assets/anim/models.json';
/** Without the file most figures look wrong until the game is loaded anew. */
const TRY_AGAIN = 3000;
const FIGURE: ModelConfig = { actions: [1, 3, 4, 5, 10, 99], directions: 5 };
/** What to show in place of an action that a model lacks. */
const INSTEAD: Readonly<Record<number, number>> = {
    [Action.cast]: Action.attack,
    [Action.alone]: Action.preview,
};

/** Which actions and directions each model has. */
export class SkinConfig {
    /** Whether the file was read, or can't be had. */
    static ready = false;
    private static models: Record<number, ModelConfig> = {};
    private static loading: Promise<void> | null = null;

    /** Reads the file, once; figures ask for it themselves. */
    static load(): Promise<void> {
        SkinConfig.loading ??= SkinConfig.read();
        return SkinConfig.loading;
    }

    private static async read(): Promise<void> {
        let models = await loader.json<Record<number, ModelConfig>>(FILE);
        for (let turn = 0; turn < 3 && !models; turn++) {
            await new Promise<void>(resolve => clock.after(TRY_AGAIN, resolve));
            models = await loader.json(FILE);
        }
        SkinConfig.models = models ?? {};
        SkinConfig.ready = true;
    }

    /** A model that the file does not name is drawn like a person. */
    static getModelConfig(_layer: number, model: number): ModelConfig {
        return SkinConfig.models[model] ?? FIGURE;
    }

    /** The action to draw when `action` is wanted. */
    static drawnAction({ actions }: ModelConfig, action: number): number {
        if (actions.includes(action)) return action;
        const instead = INSTEAD[action] ?? 1;
        return actions.includes(instead) ? instead : (actions[0] ?? 1);
    }
}

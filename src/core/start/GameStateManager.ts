import type { GameTime } from '../GameTime';

/** The states that the client runs through. */
export const GameState = { preLoading: 1, loading: 2, login: 3, home: 4, map: 5 } as const;

interface IGameState {
    gameState(): number;
    enter(): void;
    exit(): void;
    /** The state to go to; 0: stay. */
    update(time: GameTime): number;
    updateTime(time: GameTime): void;
}

/** A state that stays until `setStateTo` names another one. */
export abstract class StateBase implements IGameState {
    private stateTo = 0;

    abstract gameState(): number;
    enter(): void {}
    exit(): void {}
    updateTime(_time: GameTime): void {}

    setStateTo(state: number): void {
        this.stateTo = state;
    }

    update(_time: GameTime): number {
        const state = this.stateTo;
        this.stateTo = 0;
        return state;
    }
}

/** Knows the state of the game and changes it. */
export class GameStateManager {
    static readonly Instance = new GameStateManager();
    private readonly states = new Map<number, IGameState>();
    private current: IGameState | null = null;

    /** Files the states under their numbers. */
    init(states: readonly IGameState[]): void {
        for (const state of states) this.states.set(state.gameState(), state);
    }

    get curState(): IGameState | null {
        return this.current;
    }

    getState(number: number): IGameState | undefined {
        return this.states.get(number);
    }

    /** Asking for the state that it is in does nothing, but loading starts over. */
    changeGameState(number: number): void {
        const next = this.states.get(number);
        const now = this.current?.gameState();
        if (!next || (now === number && now !== GameState.loading)) return;
        this.current?.exit();
        this.current = next;
        next.enter();
    }

    updateTime(time: GameTime): void {
        const state = this.current;
        if (!state) return;
        state.updateTime(time);
        const next = state.update(time);
        if (next > 0) this.changeGameState(next);
    }
}

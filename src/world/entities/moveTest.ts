/** For testers: how long steps take. The panel of the game masters sets it. */
export const moveTest = {
    testMoveOpen: false,
    /** The player's next step crosses a cell in `testMoveInterval` ms. */
    testSpeedUp: false,
    testMoveInterval: 0,
    testMoveStartTime: 0,
};

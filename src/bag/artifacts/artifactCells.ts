import { gd } from '#core/gd';
import { GridData } from '#core/grids/GridData';

/** Where artifacts are worn. */
const POSITIONS = [155, 156, 157, 158];

/** What the artifacts' slots show; `from`: the window, which is part of what is dragged. */
export const artifactCells = (from: number): GridData[] =>
    POSITIONS.map(index => Object.assign(new GridData(), { index }, gd.player.equipInfo[index], { from }));

import { createContext } from 'react';

/** What another nick costs, in Murvels. */
export const NickSwitchCostContext = createContext(499);

import { createContext } from 'react';

/** Used if the service sends no price. */
export const usualNickSwitchCost = 499;

/** The price of a new nick, in Murvels. */
export const NickSwitchCostContext = createContext(usualNickSwitchCost);

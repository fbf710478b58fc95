/** The moments that are worth a share. The hosting page gives their names back. */
export const WanBaShareType = { Company: 1, Building: 2, Investment: 3, BuildingShop: 4 } as const;

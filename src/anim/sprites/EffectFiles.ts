const EFFECTS = 'resource/assets/effects/';

function besideBuildings(...names: string[]): () => string[] {
  return () => names.map((name) => `${EFFECTS}buildings/${name}.json`);
}

/** Where the sheets of the sprite effects lie: as a rule in a folder of their own, numbered when there are several. */
export class EffectFiles {
  static load_Common_files(actionName: string, filesNum = 1): string[] {
    const path = `${EFFECTS}uii/${actionName}/${actionName}`;
    if (filesNum <= 1) return [`${path}.json`];
    return Array.from({ length: filesNum }, (_, i) => `${path}_${i + 1}.json`);
  }

  static readonly load_Eff_Eff_worker1_files = besideBuildings('Eff_Worker1');
  static readonly load_Eff_Eff_worker2_files = besideBuildings('Eff_Worker2');
  static readonly load_Eff_Eff_worker3_files = besideBuildings('Eff_Worker3');
  static readonly load_Eff_Eff_worker4_files = besideBuildings('Eff_Worker4');
  static readonly load_Eff_Eff_UnlockBox_files = besideBuildings('Eff_UnlockBox');
  static readonly load_Eff_Eff_OpenBox1_files = besideBuildings('Eff_OpenBox1');
  static readonly load_Eff_Eff_OpenBox2_files = besideBuildings('Eff_OpenBox2_1', 'Eff_OpenBox2_2');
}

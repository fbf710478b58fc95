import { lumo } from '../../lumo.ts';
import { Config, type Row } from '../tables/Config.ts';

export function getAppSkin(folder: string, file: string): string {
  return `${lumo.SourceUtils.themeBase()}app/${folder}/${file}`;
}

export function getComSkin(folder: string | null | undefined, file: string): string {
  return `${lumo.SourceUtils.themeBase()}components/${folder ? `${folder}/` : ''}${file}`;
}

export function getRoleHeadImg(head: number): string {
  return lumo.IconHelper.getRoleHead(head);
}

export function getRoleHalf(head: number): string {
  return lumo.IconHelper.getRoleBodyImg(head);
}

export function getDepartmentIcon(department: number): string {
  return `De_DepartmentIcon${department}_png`;
}

export function SystemConfig(key: string): Row<'System'> | null {
  return Config.System[key] ?? null;
}

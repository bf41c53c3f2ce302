// The bundles of the asset pack: under which name each is mounted and where its files lie.

export interface Bundle {
  id: string;
  /** Manifest below build/, as the client asks for it. */
  manifest: string;
  /** Folder of the files below build/, ending in "/"; absent: the bundle service hands them out. */
  basePath?: string;
}

/** Files of bundles without a base path, side by side: their names are unique among all of them. */
const SERVER_FOLDER = "server_bundles/";

/** The acts of the story; each has bundles of its own. */
export const ARCS = [
  "arc00",
  "arc01",
  "arc02",
  "arc03",
  "arc04",
  "arc05",
  "arc06",
  "arc07",
] as const;

const plain = (id: string): Bundle => ({
  id,
  manifest: `res/${id}.json`,
  basePath: `res/${id}/`,
});

/** Pictures are drawn for a screen 768 points high; the folder says so. */
const pictures = (id: string, folder = id): Bundle => ({
  id,
  manifest: `res/${id}_768.json`,
  basePath: `res/768/${folder}/`,
});

const served = (id: string): Bundle => ({ id, manifest: `res/${id}.json` });

export const BUNDLES: readonly Bundle[] = [
  plain("ui"),
  plain("fonts"),
  plain("common"),
  pictures("textures"),
  pictures("textures_ui"),
  pictures("textures_ui_items"),
  pictures("inventory"),
  pictures("fight"),
  { id: "sounds_ui", manifest: "res/sounds_ui_mp3.json", basePath: "res/sounds_ui/" },
  { id: "audio", manifest: "res/audio_web.json", basePath: "res/audio_wav/" },
  { id: "music", manifest: "res/music_mp3.json", basePath: "res/music_mp3/" },
  served("balance"),
  served("campaign"),
  served("offers"),
  ...ARCS.flatMap((arc) =>
    ["ui", "map", "fight"].map((part) => pictures(`arcs_${arc}_${part}`, `arcs/${arc}_${part}`)),
  ),
];

const BY_ID = new Map(BUNDLES.map((bundle) => [bundle.id, bundle]));

function bundleById(id: string): Bundle {
  const bundle = BY_ID.get(id);
  if (!bundle) throw new Error(`No bundle "${id}": the list is in pack/bundles.ts`);
  return bundle;
}

/** Where a file of a bundle lies below build/. */
export function addressOf(bundleId: string, path: string): string {
  return (bundleById(bundleId).basePath ?? SERVER_FOLDER) + path;
}

/** The archive that holds a whole bundle lies beside its manifest. */
export function archiveOf(bundle: Bundle): string {
  return bundle.manifest.replace(/\.json$/, ".bin");
}

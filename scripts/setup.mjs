// Installs what a fresh clone lacks: the packages, the drawn pictures and, for the tests, a browser. Each npm script
// begins with it.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const run = (command, ...args) => {
  const { status } = spawnSync(command, args, { stdio: 'inherit', shell: process.platform === 'win32' });
  return status === 0;
};

/** Ends the command with a reason, without a stack trace. */
function stop(reason) {
  console.error(`\n${reason}`);
  process.exit(1);
}

const packagesIn = (file) => (existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')).packages : {});

/**
 * Whether node_modules has the packages of the lock file; those for other systems may be missing. The list in
 * node_modules is not enough: checkouts whose packages are hard links to each other's share one list.
 */
function hasPackages() {
  const installed = packagesIn('node_modules/.package-lock.json');
  return Object.entries(packagesIn('package-lock.json')).every(
    ([path, { version, optional, devOptional }]) =>
      path === '' || optional || devOptional || (installed[path]?.version === version && existsSync(path)),
  );
}

function installPackages() {
  if (hasPackages()) return;
  const isFirstInstallation = !existsSync('node_modules/.package-lock.json');
  console.log(
    `Installing the packages that package-lock.json names.${isFirstInstallation ? ' This first time takes about a minute.' : ''}`,
  );
  // "install" fetches only the differences to an earlier installation; "ci" would begin again.
  const npmCommand = isFirstInstallation ? ['ci'] : ['install', '--no-save'];
  if (!run('npm', ...npmCommand, '--no-audit', '--no-fund', '--loglevel=error')) {
    stop('The packages could not be installed; npm says why above.');
  }
}

function drawPictures() {
  if (!run(process.execPath, 'scripts/pictures/draw.mjs')) stop('The pictures could not be drawn; see above.');
}

export function setUp() {
  installPackages();
  drawPictures();
}

/** The headless shell comes first, because it is a third faster. */
const BROWSERS = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
const MAC_BROWSER = '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome';

/** The browser for tests: the one in CHROMIUM, or the first one found on this machine. */
export function findBrowser() {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const paths = BROWSERS.flatMap((name) => folders.map((folder) => join(folder, name)));
  return process.env.CHROMIUM ?? [...paths, MAC_BROWSER].find((path) => existsSync(path));
}

const hasKoreanFont = () =>
  process.platform !== 'linux' || Boolean(spawnSync('fc-list', [':lang=ko'], { encoding: 'utf8' }).stdout?.trim());

export function installBrowser() {
  const missingPackages = [!findBrowser() && 'chromium-headless-shell', !hasKoreanFont() && 'fonts-noto-cjk'].filter(
    Boolean,
  );
  if (missingPackages.length === 0) return;
  const hasApt = existsSync('/usr/bin/apt-get');
  if (hasApt && process.getuid() === 0) {
    console.log(`Installing ${missingPackages.join(' and ')} for the browser tests.`);
    run(
      'sh',
      '-c',
      `apt-get update -qq && DEBIAN_FRONTEND=noninteractive apt-get install -y -qq ${missingPackages.join(' ')} >/dev/null`,
    );
  }
  if (findBrowser()) return;
  const instruction = hasApt ? `sudo apt-get install ${missingPackages.join(' ')}` : 'install Chromium or Chrome';
  stop(`The tests need a browser: ${instruction}. One in an unusual place is named by CHROMIUM=/its/path.`);
}

if (process.argv[1]?.endsWith('setup.mjs')) setUp();

// Installs the packages that are missing. package.json has it loaded before its commands, which import them.
import { execFileSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';

const read = (file) => (existsSync(file) ? readFileSync(file, 'utf8') : '');

/** The packages of a lock file with their versions, however npm lays it out. */
function versions(lock) {
  const packages = lock ? JSON.parse(lock).packages : {};
  return JSON.stringify(
    Object.entries(packages)
      .filter(([path, entry]) => path && !entry.optional && !entry.peer)
      .map(([path, { version }]) => [path, version]),
  );
}

if (versions(read('package-lock.json')) !== versions(read('node_modules/.package-lock.json'))) {
  console.log('Installing packages …');
  // Vite is wanted under NODE_ENV=production, too.
  const args = ['ci', '--include=dev', '--no-audit', '--no-fund'];
  execFileSync('npm', args, { stdio: 'inherit', shell: process.platform === 'win32' });
}

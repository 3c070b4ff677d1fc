// Writes a save entry without any of the game's code: node seal.js PASSWORD worker.json > worker.entry
// Needs the package rijndael-js.
const crypto = require('crypto');
const fs = require('fs');
const Rijndael = require('rijndael-js');

const [password, file] = process.argv.slice(2);
const text = Buffer.from('\uFEFF' + JSON.stringify(JSON.parse(fs.readFileSync(file, 'utf8'))), 'utf8');
const padding = 32 - text.length % 32;
const salt = crypto.randomBytes(32);
const vector = crypto.randomBytes(32);
const key = crypto.pbkdf2Sync(password, salt, 1000, 32, 'sha1');
const sealed = new Rijndael(key, 'cbc').encrypt(Buffer.concat([text, Buffer.alloc(padding, padding)]), 256, vector);
process.stdout.write(Buffer.concat([salt, vector, Buffer.from(sealed)]).toString('base64'));

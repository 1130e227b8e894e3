"""Records what a play does to its data folder, call by call, and tells what the next start would find at any moment."""
import re
import subprocess
from collections import Counter

CALLS = 'openat,mkdir,write,pwrite64,ftruncate,rename,unlink,fsync,fdatasync'
FALLIBLE = 'read,pread64,write,pwrite64,fsync,fdatasync,rename,flock,fcntl'
BEGUN = re.compile(r'\d+ +(?P<name>\w+)\((?P<arguments>.*?)(?: <unfinished \.\.\.>|\) += (?P<result>-?\d+).*)')
ENDED = re.compile(r'\d+ +<\.\.\. \w+ resumed>.*\) += (?P<result>-?\d+).*')
TEXT = re.compile(r'(?:\\x[0-9a-f]{2})+')
COINS = re.compile(rb'm_Coins: (\d+)')


class Call:
    def __init__(self, name, arguments):
        self.name, self.arguments = name, arguments
        self.texts = [bytes.fromhex(text.replace('\\x', '')) for text in TEXT.findall(arguments)]
        if name == 'openat':
            self.texts = self.texts[-1:]  # the folder stands before it
        self.path = self.texts[0].decode(errors='replace') if self.texts else ''

    def last_number(self):
        return int(self.arguments.rsplit(', ', 1)[1])


def record(command, trace):
    """Runs it, and answers its calls that have succeeded, in the order in which they ended."""
    subprocess.run(['strace', '-f', '-y', '-qq', '-xx', '-s', str(1 << 24), '-e', f'trace={CALLS}', '-o', trace, *command],
                   stdout=subprocess.PIPE, check=True)
    calls, unfinished = [], {}
    for line in trace.read_text().splitlines():
        thread = line.split()[0]
        if found := BEGUN.fullmatch(line):
            unfinished[thread] = Call(found['name'], found['arguments'])
        elif not (found := ENDED.fullmatch(line)):
            continue
        if found['result'] is not None:
            call = unfinished.pop(thread)
            if int(found['result']) >= 0 and (call.name != 'openat' or 'O_CREAT' in call.arguments):
                calls.append(call)
    return calls


def list_fallible(command, folder, trace):
    """Answers the file, the name and the number of each call on a file of the folder. Each thread has its own numbers."""
    subprocess.run(['strace', '-f', '-y', '-qq', '-e', f'trace={FALLIBLE}', '-o', trace, *command],
                   stdout=subprocess.PIPE, check=True)
    counts = Counter()
    for line in trace.read_text(errors='replace').splitlines():
        if found := re.match(r'(\d+) +(\w+)\(', line):
            for file in set(re.findall(rf'{folder}(/[^">]*|)[">]', line)):
                counts[found[1], file, found[2]] += 1
    return sorted({(file, name, number + 1) for (_, file, name), count in counts.items() for number in range(count)})


class File:
    def __init__(self, content=b''):
        self.content, self.synced = bytearray(content), content


class Disk:
    """Follows the calls of one process. It knows the files as the next start finds them after a kill, and after a power
    cut, which takes all that wasn't synced: content and names, those of new folders too."""

    def __init__(self, folder, before):
        """What was in the folder then is in another one."""
        self.folder = folder
        self.names = {str(folder / path.relative_to(before)): File(path.read_bytes()) if path.is_file() else None
                      for path in before.rglob('*')}
        self.synced_names = dict(self.names)
        self.confirmed = None  # what the play has printed last

    @staticmethod
    def concerns(folder, call):
        """Whether it changes what a start reads. SQLite makes server.db-shm anew."""
        inside = call.path.removeprefix(f'{folder}/')
        return inside != call.path and not inside.startswith(('log.txt', 'analytics', 'server.db-shm'))

    def follow(self, call):
        if call.name == 'write' and (coins := COINS.search(call.texts[-1])):
            self.confirmed = int(coins[1])
        elif call.name in ('fsync', 'fdatasync'):
            self.sync(call.path)
        elif not call.path.startswith(f'{self.folder}/'):
            return
        elif call.name == 'rename':
            self.names[call.texts[1].decode()] = self.names.pop(call.path)
        elif call.name == 'unlink':
            del self.names[call.path]
        elif call.name == 'mkdir':
            self.names[call.path] = None
        elif call.name == 'openat':
            file = self.names.setdefault(call.path, File())
            if 'O_TRUNC' in call.arguments:
                file.content.clear()
        elif call.path in self.names:  # else it has been deleted
            self.write(call, self.names[call.path].content)

    @staticmethod
    def write(call, content):
        if call.name == 'write':
            content += call.texts[-1]
            return
        place = call.last_number()
        content.extend(bytes(max(0, place - len(content))))
        if call.name == 'ftruncate':
            del content[place:]
        else:
            content[place:place + len(call.texts[-1])] = call.texts[-1]

    def sync(self, path):
        if file := self.names.get(path):
            file.synced = bytes(file.content)
            return

        def elsewhere(names):
            return {name: file for name, file in names.items() if name.rpartition('/')[0] != path}
        inside = {name: file for name, file in self.names.items() if name.rpartition('/')[0] == path}
        self.synced_names = elsewhere(self.synced_names) | inside

    def lay(self, folder, after_power_cut):
        """Makes a folder of what would be left."""
        folder.mkdir(parents=True)
        names = self.synced_names if after_power_cut else self.names
        for name in sorted(names):  # a folder before what is in it
            place, file = folder / name.removeprefix(f'{self.folder}/'), names[name]
            if not place.parent.exists():
                continue
            if file:
                place.write_bytes(file.synced if after_power_cut else file.content)
            else:
                place.mkdir()

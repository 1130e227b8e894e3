"""Where in a PNG there is anything to see: reads only its alpha plane."""
import zlib, struct


def alpha_rows(path):
    b = open(path, 'rb').read()
    p = 8
    raw = b''
    while p < len(b):
        n, t = struct.unpack('>I4s', b[p : p + 8])
        d = b[p + 8 : p + 8 + n]
        p += 12 + n
        if t == b'IHDR':
            w, h, bits, kind = struct.unpack('>IIBB', d[:10])
        if t == b'IDAT':
            raw += d
    assert bits == 8 and kind == 6, (bits, kind)
    raw = zlib.decompress(raw)
    L = w * 4 + 1
    prev = [0] * w
    out = []
    for y in range(h):
        k = raw[y * L]
        r = raw[y * L + 4 : (y + 1) * L : 4]
        if k == 0:
            cur = list(r)
        elif k == 1:
            cur = []
            a = 0
            for v in r:
                a = (a + v) & 255
                cur.append(a)
        elif k == 2:
            cur = [(v + u) & 255 for v, u in zip(r, prev)]
        elif k == 3:
            cur = []
            a = 0
            for v, u in zip(r, prev):
                a = (v + ((a + u) >> 1)) & 255
                cur.append(a)
        else:
            cur = []
            a = c = 0
            for v, u in zip(r, prev):
                pa = abs(u - c)
                pb = abs(a - c)
                pc = abs(a + u - 2 * c)
                q = a if pa <= pb and pa <= pc else u if pb <= pc else c
                a = (v + q) & 255
                c = u
                cur.append(a)
        out.append(cur)
        prev = cur
    return w, h, out


def box(path, least=2):
    w, h, R = alpha_rows(path)
    x0, x1, y0, y1 = w, -1, h, -1
    for y, r in enumerate(R):
        if max(r) < least:
            continue
        y0 = min(y0, y)
        y1 = y
        a = 0
        while r[a] < least:
            a += 1
        b = w - 1
        while r[b] < least:
            b -= 1
        x0 = min(x0, a)
        x1 = max(x1, b)
    return x0, y0, x1 + 1, y1 + 1

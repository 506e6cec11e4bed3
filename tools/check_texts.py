#!/usr/bin/env python3
"""Checks the tables of assets/texts: one key a line, sorted, none twice, and the same arguments in every language.

Ends with 1 for a fault, and with 77 when a language only lacks some texts.
--build  goes on without the missing ones
--mend   first puts the lines in order, which a merge leaves behind as they come
"""
import json
import pathlib
import re
import sys

folder = pathlib.Path(__file__).parent.parent / "assets/texts"
string = r'"(?:[^"\\]|\\.)*"'
faults, missing = [], []


def mend(path):
    lines = set(re.findall(rf"^\s*({string}: {string}),?$", path.read_text("utf-8"), re.M))
    # By the key alone, as a closing quote sorts before every letter.
    ordered = sorted(lines, key=lambda line: json.loads("{" + line + "}").popitem())
    path.write_text("{\n    " + ",\n    ".join(ordered) + "\n}\n", "utf-8")


def read(path):
    text = path.read_text("utf-8")
    try:
        pairs = json.loads(text, object_pairs_hook=list)
    except json.JSONDecodeError as error:
        sys.exit(f"{path.name}: {error}. After a merge, tools/check_texts.py --mend helps.")
    keys = [key for key, _ in pairs]
    for before, key in zip(keys, keys[1:]):
        if key <= before:
            faults.append(f'{path.name}: "{key}" stands twice or belongs above "{before}"')
    if len(text.splitlines()) != len(pairs) + 2:
        faults.append(f"{path.name}: every key needs a line of its own")
    return dict(pairs)


def arguments(text):
    return set(re.findall(r"{(.*?)}", text))


tables = sorted(folder.glob("*.json"))
if "--mend" in sys.argv:
    for path in tables:
        mend(path)
english = read(folder / "en.json")
for path in tables:
    table = read(path) if path.name != "en.json" else english
    for key, text in table.items():
        if key not in english:
            faults.append(f'{path.name}: "{key}" is not in en.json')
        elif arguments(text) != arguments(english[key]):
            faults.append(f'{path.name}: "{key}" has other arguments than in en.json')
    missing += [f'{path.name} lacks "{key}"' for key in english if key not in table]

if "--build" in sys.argv:
    missing = []
for line in faults + missing:
    print(line)
sys.exit(1 if faults else 77 if missing else 0)

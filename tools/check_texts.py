#!/usr/bin/env python3
"""Checks the tables of assets/texts: one key a line, sorted, none twice, each used argument known to the English text.

Ends with 1 for a fault, and with 77 when a language only lacks some texts. The build ("--build") goes on without them.
"""
import json
import pathlib
import re
import sys

folder = pathlib.Path(__file__).parent.parent / "assets/texts"
faults, missing = [], []


def read(path):
    pairs = json.loads(path.read_text("utf-8"), object_pairs_hook=list)
    keys = [key for key, _ in pairs]
    for before, key in zip(keys, keys[1:]):
        if key <= before:
            faults.append(f'{path.name}: "{key}" stands twice or belongs above "{before}"')
    if len(path.read_text("utf-8").splitlines()) != len(pairs) + 2:
        faults.append(f"{path.name}: every key needs a line of its own")
    return dict(pairs)


def arguments(text):
    return set(re.findall(r"{(.*?)}", text))


english = read(folder / "en.json")
for path in sorted(folder.glob("*.json")):
    if path.name == "en.json":
        continue
    table = read(path)
    for key, text in table.items():
        if key not in english:
            faults.append(f'{path.name}: "{key}" is not in en.json')
        elif arguments(text) != arguments(english[key]):
            faults.append(f'{path.name}: "{key}" has other arguments than in en.json')
    missing += [f'{path.name} lacks "{key}"' for key in english if key not in table]

print(*faults, *missing, sep="\n")
sys.exit(1 if faults else 77 if missing and "--build" not in sys.argv else 0)

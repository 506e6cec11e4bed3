#!/usr/bin/env python3
"""Plays the game's music and match sounds into WAV files.

Usage: sounds.py FOLDER
Nothing is recorded: a crowd is noise shaped by vowels, a whistle two tones that beat against each other, and the music
a few chords on a soft piano. Each file is mono, 16 bits, RATE samples a second.
"""
import functools
import math
import random
import sys
import wave
from array import array
from pathlib import Path

RATE = 22050


def noise(seconds, seed):
    source = random.Random(seed)
    return [source.uniform(-1, 1) for _ in range(int(seconds * RATE))]


def resonate(sound, frequency, width):
    """What a sound leaves of itself in a throat that rings at the frequency."""
    decay = math.exp(-math.pi * width / RATE)
    a, b = 2 * decay * math.cos(2 * math.pi * frequency / RATE), -decay * decay
    gain = (1 - decay) * 2
    last = before = 0.0
    ringing = []
    for sample in sound:
        last, before = gain * sample + a * last + b * before, last
        ringing.append(last)
    return ringing


def shape(sound, *points):
    """Loudness from point to point, each a time from 0 to 1 and a level."""
    shaped = []
    for (start, low), (end, high) in zip(points, points[1:]):
        first, last = int(start * len(sound)), int(end * len(sound))
        step = (high - low) / max(1, last - first)
        shaped += [sample * (low + step * i) for i, sample in enumerate(sound[first:last])]
    return shaped


def mix(*sounds):
    mixed = [0.0] * max(map(len, sounds))
    for sound in sounds:
        mixed[:len(sound)] = map(float.__add__, mixed, sound)
    return mixed


def crowd(seconds, vowel, seed):
    """Many people at once, all on the same vowel: the two or three tones that tell an "ah" from an "oh"."""
    voices = noise(seconds, seed)
    return mix(*(resonate(voices, tone, 90 + tone * 0.12) for tone in vowel))


AH, OH, OO = (700, 1150, 2500), (480, 850, 2300), (320, 720)


def endless(sound, overlap):
    """The end flows into the start, so that it can go round and round."""
    count = int(overlap * RATE)
    end = shape(sound[-count:], (0, 1), (1, 0))
    start = shape(sound[:count], (0, 0), (1, 1))
    return mix(start, end) + sound[count:-count]


def blast(seconds):
    """A referee's whistle: the pea makes it trill."""
    sound = []
    for i in range(int(seconds * RATE)):
        time = i / RATE
        trill = math.sin(2 * math.pi * 34 * time)
        sound.append((0.7 + 0.3 * trill) * (math.sin(2 * math.pi * 2730 * time + 1.5 * trill)
                                            + 0.6 * math.sin(2 * math.pi * 3010 * time)))
    return shape(sound, (0, 0), (0.03, 1), (0.9, 0.9), (1, 0))


def silence(seconds):
    return [0.0] * int(seconds * RATE)


def tap():
    sound = [math.sin(2 * math.pi * 660 * i / RATE) * math.exp(-i / 260) for i in range(RATE // 12)]
    return shape(sound, (0, 0), (0.04, 1), (1, 0))


@functools.cache
def key(pitch, seconds):
    """One note of the piano; pitch counts half tones from the A of 220 Hz."""
    turn = 2 * math.pi * 220 * 2 ** (pitch / 12) / RATE
    fade = 1.1 * RATE
    sound = [(math.sin(turn * i) + 0.28 * math.sin(2 * turn * i) * math.exp(-i / (fade / 3))) * math.exp(-i / fade)
             for i in range(int(seconds * RATE))]
    return shape(sound, (0, 0), (0.01, 1), (0.85, 1), (1, 0))


def music(chords, melody, beat):
    """Each chord lasts four beats, its notes one after the other; the melody names a beat and a pitch."""
    length = int(len(chords) * 4 * beat * RATE)
    song = [0.0] * length

    def play(at, pitch, seconds, level):
        start = int(at * beat * RATE)
        sound = key(pitch, seconds)[:length - start]
        song[start:start + len(sound)] = [a + level * b for a, b in zip(song[start:start + len(sound)], sound)]

    for bar, chord in enumerate(chords):
        play(bar * 4, chord[0] - 12, 4.0, 0.9)
        for i, pitch in enumerate(chord):
            play(bar * 4 + i * 0.5, pitch, 4.0, 0.5)
            play(bar * 4 + 2 + i * 0.5, pitch, 3.0, 0.3)
    for at, pitch in melody:
        play(at, pitch, 3.0, 0.55)
    return song


F, G, AM, C, DM, EM = (-4, 0, 3, 8), (-2, 2, 5, 10), (0, 3, 7, 12), (-9, 3, 7, 10), (-7, 0, 5, 8), (-5, 2, 7, 10)

SOUNDS = {
    'whistle-short': lambda: blast(0.45),
    'whistle-full-time': lambda: blast(0.4) + silence(0.2) + blast(0.4) + silence(0.2) + blast(1.3),
    'crowd': lambda: endless(mix(crowd(13, OH, 1), [0.5 * s for s in crowd(13, AH, 2)]), 3),
    'crowd-cheer': lambda: shape(crowd(3.2, AH, 3), (0, 0), (0.15, 1), (0.5, 0.8), (1, 0)),
    'crowd-groan': lambda: shape(crowd(2.8, OO, 4), (0, 0), (0.2, 1), (0.4, 0.7), (1, 0)),
    'crowd-gasp': lambda: shape(crowd(2.2, OH, 5), (0, 0), (0.08, 1), (0.35, 0.5), (1, 0)),
    'crowd-goal': lambda: shape(mix(crowd(6, AH, 6), crowd(6, OH, 7)), (0, 0), (0.05, 1), (0.55, 0.9), (1, 0)),
    'tap': tap,
    'music-terrace': lambda: music([F, C, G, AM] * 4, [(3, 15), (7, 14), (11, 10), (15, 12), (18, 15), (22, 19), (23, 17),
                                   (27, 14), (35, 15), (38, 12), (43, 10), (47, 7), (51, 8), (55, 10), (58, 12)], 0.85),
    'music-floodlight': lambda: music([AM, F, DM, EM] * 4, [(2, 12), (6, 15), (10, 17), (14, 14), (19, 12), (23, 8),
                                      (26, 12), (34, 19), (38, 15), (42, 17), (46, 14), (54, 12), (58, 8)], 0.95),
}
LEVELS = {'crowd': 0.35, 'tap': 0.3, 'whistle-short': 0.4, 'whistle-full-time': 0.4}


def write(path, sound, level):
    loudest = max(max(sound), -min(sound))
    samples = array('h', (int(32767 * level * sample / loudest) for sample in sound))
    if sys.byteorder == 'big':
        samples.byteswap()
    with wave.open(str(path), 'wb') as file:
        file.setparams((1, 2, RATE, 0, 'NONE', ''))
        file.writeframes(samples.tobytes())


if __name__ == '__main__':
    for name, play in SOUNDS.items():
        write(Path(sys.argv[1]) / f'{name}.wav', play(), LEVELS.get(name, 0.7))

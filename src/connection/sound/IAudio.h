// Loudspeakers: whoever plays something takes a source of its own.
#pragma once

#include <QString>
#include <memory>

// Sounds go by the names of the files in the game's resources, such as "crowd-goal".
class IAudioSource {
public:
    virtual ~IAudioSource() = default;
    virtual void SetClip(const QString& clip) = 0;  // stops the one before
    virtual double Length() const = 0;              // in seconds
    virtual void SetLoop(bool loop) = 0;
    virtual void SetVolume(double volume) = 0;  // from 0 to 1
    virtual void Play() = 0;                    // goes on after a pause
    virtual void Pause() = 0;
    virtual void Stop() = 0;  // back to the start, with all that PlayOnce began
    // Beside what else the source plays. False where nobody can hear it.
    virtual bool PlayOnce(const QString& clip) = 0;
};

class IAudio {
public:
    virtual ~IAudio() = default;
    virtual std::unique_ptr<IAudioSource> NewSource() = 0;
};

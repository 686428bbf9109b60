/*
 * Registers "sound" lines, which add an AudioSource; without "plays", the line's own name picks
 * the clip.
 */
namespace Engine;

public sealed partial class Kinds
{
    partial void AddSound() => AddObject("sound", static (obj, line) => obj.Add(new AudioSource
    {
        Sound = line.Text("plays", line.Name),
        Volume = line.Float("volume", 1),
        Loops = line.Bool("loops"),
        PlaysAtOnce = line.Bool("starts"),
    }));
}

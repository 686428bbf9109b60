/*
 * Makes one exhibit for each file of the sounds package and for each file in the music folder, if
 * that folder exists. Both kinds end in Play, which repeats the clip on a new source.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>All sounds, each again and again, and all music.</summary>
public sealed class SoundExhibits : IExhibits
{
    public IEnumerable<Exhibit> List(GalleryContent content)
    {
        var music = Path.Combine(content.Folder, "music");
        return
        [
            .. content.List("sounds", "").Select(name => new Exhibit("sound", name, () => Play(content, "sounds/" + name))),
            .. (Directory.Exists(music) ? Directory.EnumerateFiles(music).Select(Path.GetFileNameWithoutExtension) : [])
                .Select(name => new Exhibit("music", name!, () => Play(content, $"music/{name}/{name}"))),
        ];
    }

    private static void Play(GalleryContent content, string path)
    {
        Stage.Set(new Vector3(0, 1, 0), 5);
        var packages = Runtime.Current.Single<Packages>();
        packages.AddFolder(content.Folder);
        var source = new SceneObject(path).Add(new AudioSource { Clip = packages.Resource<AudioClip>(path) });
        // The interval is the clip's length plus 0.6 seconds, so one round ends before the next;
        // without a clip it is 1.6.
        source.Repeat(source.Play, 0.2, (source.Clip?.Length ?? 1) + 0.6);
    }
}

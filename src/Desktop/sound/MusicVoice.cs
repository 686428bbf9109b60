using System.Runtime.InteropServices;
using Raylib_cs;

namespace Desktop;

/// <summary>Unpacks a piece of music while it plays.</summary>
internal sealed unsafe class MusicVoice : Voice
{
    // The library reads the file all the time.
    private readonly GCHandle file;
    private Music music;

    public MusicVoice(ReadOnlyMemory<byte> bytes)
    {
        file = GCHandle.Alloc(bytes.ToArray(), GCHandleType.Pinned);
        fixed (byte* ending = ".qoa\0"u8)
            music = Raylib.LoadMusicStreamFromMemory((sbyte*)ending, (byte*)file.AddrOfPinnedObject(), bytes.Length);
    }

    public override bool IsPlaying => Raylib.IsMusicStreamPlaying(music);

    public override float Volume
    {
        set => Raylib.SetMusicVolume(music, value);
    }

    public override void Start() => Raylib.PlayMusicStream(music);

    public override void Dispose()
    {
        Raylib.StopMusicStream(music);
        Raylib.UnloadMusicStream(music);
        file.Free();
    }

    protected override void SetPaused(bool isPaused)
    {
        if (isPaused)
            Raylib.PauseMusicStream(music);
        else
            Raylib.ResumeMusicStream(music);
    }

    protected override void Feed(bool loops)
    {
        music.Looping = loops;
        Raylib.UpdateMusicStream(music);
    }
}

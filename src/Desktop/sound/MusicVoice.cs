using Engine;
using Raylib_cs;

namespace Desktop;

/// <summary>Unpacks a piece of music while it plays.</summary>
internal sealed unsafe class MusicVoice : Voice
{
    /// <summary>The library plays one piece while the next one waits.</summary>
    private const int PiecesAhead = 2;

    private readonly QoaReader reader;
    private readonly AudioStream stream;
    private readonly short[] piece;
    private int silentPieces;

    /// <param name="file">A QOA file. The library has a reader for such files, but not for those that lie in memory.</param>
    /// <param name="pieceLength">In samples a channel: what the library's streams take at once.</param>
    public MusicVoice(ReadOnlyMemory<byte> file, int pieceLength)
    {
        reader = new QoaReader(file);
        stream = Raylib.LoadAudioStream((uint)reader.Rate, 8 * sizeof(short), (uint)reader.Channels);
        piece = new short[pieceLength * reader.Channels];
    }

    /// <summary>The last piece was played once the silence behind it has taken its place.</summary>
    public override bool IsPlaying => silentPieces < PiecesAhead;

    public override void Start() => Raylib.PlayAudioStream(stream);

    public override void Dispose()
    {
        Raylib.StopAudioStream(stream);
        Raylib.UnloadAudioStream(stream);
    }

    protected override void SetVolume(float volume) => Raylib.SetAudioStreamVolume(stream, volume);

    protected override void SetPaused(bool isPaused)
    {
        if (isPaused)
            Raylib.PauseAudioStream(stream);
        else
            Raylib.ResumeAudioStream(stream);
    }

    protected override void Feed(bool loops)
    {
        for (var i = 0; i < PiecesAhead && Raylib.IsAudioStreamProcessed(stream); i++)
        {
            var filled = reader.Read(piece, loops);
            piece.AsSpan(filled).Clear();
            silentPieces = filled > 0 ? 0 : silentPieces + 1;
            fixed (short* first = piece)
                Raylib.UpdateAudioStream(stream, first, piece.Length / reader.Channels);
        }
    }
}

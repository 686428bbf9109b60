/*
 * Sorts the description nodes into voices and pieces once, then renders any piece on demand. Play
 * sends music through Music with the shared voices and sounds through PlaySound, whose tones each
 * bring their own voice; room, loudness and trimming follow. SoundStep uses DescribeWhole for the
 * digest that finds a finished file, and calls Play from parallel work, so voices and pieces must
 * stay unchanged after the constructor.
 */
using Engine;

namespace Content;

/// <summary>All sounds and music of the descriptions, and how to make them.</summary>
public sealed class SoundBook
{
    private const float SoundLoudness = -20;
    private const float MusicLoudness = -23;

    private readonly Dictionary<string, Voice> voices = [];
    private readonly List<Node> pieces = [];
    private readonly string shared;

    public SoundBook(ContentSource source, Mistakes mistakes)
    {
        // Gathered in a local, because a lambda can't assign the readonly field.
        var text = "";
        foreach (var node in source.Below("sounds"))
        {
            mistakes.Try(() =>
            {
                if (node.Kind == "voice")
                {
                    if (!voices.TryAdd(node.Name, new Voice(node)))
                        throw node.Error($"there is another voice \"{node.Name}\"");
                    // Reached only once the voice is built and added, so a faulty one leaves no
                    // trace in the text.
                    text += Describe(node);
                }
                else if (node.Kind is not ("sound" or "music"))
                {
                    throw node.Error($"\"{node.Kind}\" is neither a sound, a voice nor music");
                }
                else if (pieces.Exists(p => p.Kind == node.Kind && p.Name.Equals(node.Name, StringComparison.OrdinalIgnoreCase)))
                {
                    // Case is ignored since SoundStep lowers names for its entries. A sound and a
                    // piece of music may share a name.
                    throw node.Error($"there is another {node.Kind} \"{node.Name}\"");
                }
                else
                {
                    pieces.Add(node);
                }
            });
        }

        shared = text;
    }

    public IReadOnlyList<Node> Pieces => pieces;

    /// <summary>Everything that the sound depends on.</summary>
    public string DescribeWhole(Node piece) => piece.Kind == "music" ? shared + Describe(piece) : Describe(piece);

    public Recording Play(Node piece)
    {
        var isMusic = piece.Kind == "music";
        var recording = isMusic ? Music.Play(piece, voices) : PlaySound(piece);
        // The echo comes before mastering, which has to measure the loudness with it.
        if (piece.Float("room") is var room and > 0)
            Room.Add(recording, room, piece.Float("hall", 0.4f), isMusic);
        Mastering.Finish(recording, (isMusic ? MusicLoudness : SoundLoudness) + piece.Float("gain"), isMusic);
        // Music keeps its full length, or the loop would lose time at the seam.
        return isMusic ? recording : recording.Trimmed();
    }

    private static Recording PlaySound(Node sound)
    {
        var tones = sound.Children.SelectMany(Repeat).ToList();
        if (tones.Count == 0)
            throw sound.Error("this sound is silent");
        // Leaves space for the echo to fade: a hall of 0.4 adds 0.8 seconds.
        var tail = sound.Has("room") ? 0.4f + sound.Float("hall", 0.4f) : 0.02f;
        var recording = new Recording((int)((tones.Max(t => t.Time + t.Voice.Length) + tail) * Recording.Rate));
        for (var i = 0; i < tones.Count; i++)
            tones[i].Voice.Play(recording, tones[i].Time, tones[i].Pitch, strength: tones[i].Strength, seed: i + 1);
        return recording;
    }

    private static IEnumerable<(Voice Voice, float Time, float Pitch, float Strength)> Repeat(Node tone)
    {
        if (tone.Kind != "tone")
            throw tone.Error($"\"{tone.Kind}\" is no part of a sound");
        var voice = new Voice(tone);
        var pitch = Content.Pitch.Read(tone.Text("pitch", "A4").Split(',')[0], tone);
        // The first round is unchanged, as both powers are 1. With rise 12 and softer 0.5 the
        // third is two octaves up at a quarter of the strength. A repeat of 0 yields no tone.
        for (var i = 0; i < tone.Int("repeat", 1); i++)
        {
            yield return (voice, tone.Float("at") + i * tone.Float("every", 0.1f),
                pitch * MathF.Pow(2, i * tone.Float("rise") / 12), MathF.Pow(tone.Float("softer", 1), i));
        }
    }

    /// <summary>
    /// Goes down through all children; the brackets keep different nestings from giving the same
    /// text.
    /// </summary>
    private static string Describe(Node node) =>
        $"({node.Kind} {string.Join(' ', node.Values)} {string.Join(' ', node.Attributes)}{string.Concat(node.Children.Select(Describe))})";
}

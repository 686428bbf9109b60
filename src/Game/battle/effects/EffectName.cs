namespace Game;

/// <summary>The name of an effect, written in the code. The build looks for each among the content.</summary>
public readonly record struct EffectName(string Text)
{
    public static implicit operator EffectName(string text) => new(text);
}

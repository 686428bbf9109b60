namespace Content;

/// <summary>The bare colour of a tone. "Pluck" is a string that was let go.</summary>
public enum Wave
{
    Sine,
    Triangle,
    Square,
    Saw,
    Noise,
    Pluck,
}

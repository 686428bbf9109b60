namespace Game;

/// <summary>Diamond draws count towards heroes who are sure to come.</summary>
internal static class HeroPromise
{
    private const int RareEvery = 20;
    private const int HeroEvery = 10;

    /// <param name="drawNum">The draws made so far.</param>
    public static string After(int drawNum)
    {
        var rare = RareEvery - drawNum % RareEvery;
        var any = HeroEvery - drawNum % HeroEvery;
        var hero = rare == any ? "an <color=#FFF920>S</color> Hero" : "a Hero";

        // One may come sooner, or has just come.
        return any == 1 ? $"Get {hero} this time" : $"Sure to get {hero} within <color=#FFF920>{any}</color> rolls";
    }
}

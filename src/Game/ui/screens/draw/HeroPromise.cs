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
        var (hero, every) = rare == any ? ("an <color=#FFF920>S</color> Hero", RareEvery) : ("a Hero", HeroEvery);

        // Whoever comes sooner changes nothing of it.
        return any == 1 ? $"Get {hero} this time" : $"Every {every}th draw is sure to bring {hero}: <color=#FFF920>{any}</color> to go";
    }
}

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
        var hero = rare == any ? "<color=#FFF920>SR</color> Hero" : "Hero";
        return any == 1 ? $"Get a {hero} this time" : $"Get a {hero} after <color=#FFF920>{any}</color> rolls";
    }
}

using ClientCore;

namespace World;

/// <summary>A way up, level by level, on which heroes keep their wounds until it begins anew.</summary>
public class Climb
{
    private const int Whole = 10_000;

    /// <summary>How many levels were passed this time.</summary>
    public int Passed;

    /// <summary>The last battle was lost or given up.</summary>
    public bool HasFailed;

    /// <summary>What those have left who were hurt, in ten thousandths, by the hero's index.</summary>
    public Dictionary<int, int> Lives = [];

    /// <summary>The hero as this climb has left him.</summary>
    public Card Hurt(Card hero)
    {
        var hurt = BattleSetup.Copy(hero);
        hurt.CurLife = (int)((long)hero.Life * Lives.GetValueOrDefault(hero.Index, Whole) / Whole);
        return hurt;
    }

    public void Note(Card hero, int life)
    {
        // Whoever has any life left stays alive, however little it is.
        var share = life < 1 ? 0 : (int)Math.Clamp(((long)life * Whole + hero.Life - 1) / hero.Life, 1, Whole);
        if (share == Whole)
            Lives.Remove(hero.Index);
        else
            Lives[hero.Index] = share;
    }
}

using ClientCore;

namespace World;

/// <summary>A bonus for all heroes of a group, which grows with those whom the player has.</summary>
public sealed class HeroFate
{
    private static readonly float[] SharesOfThree = [0, 0.3f, 0.5f, 1];

    public string Name = "";
    public List<int> Heroes = [];
    public MagicAttribute Attribute;

    /// <summary>In ten thousandths, once all are there.</summary>
    public int Bonus;

    /// <summary>The bonus when so many are there.</summary>
    public int BonusOf(int present) =>
        (int)(Bonus * (Heroes.Count == 3 ? SharesOfThree[present] : (float)present / Heroes.Count));
}

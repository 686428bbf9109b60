using ClientCore;

namespace Game;

/// <summary>What artifacts eat, and how they grow by it.</summary>
public static class ArtifactFood
{
    private const int FirstEnergyCell = 8000000;

    /// <summary>Such food is eaten by nobody's mistake.</summary>
    public static bool IsPrecious(Item food) => food.Quality >= 4 && ClientBagData.IsWholeHalidom(food.ID);

    /// <summary>What the bag holds for an artifact, one by one, what is missed least first.</summary>
    /// <param name="most">Of each pile.</param>
    public static List<Item> For(Item artifact, int most) =>
    [
        .. ClientData.BagData.halidomList.Where(i => i.Index != artifact.Index && (IsEnergy(i) || (ClientBagData.IsWholeHalidom(i.ID) && i.IsUntouched)))
            .OrderBy(static i => !IsEnergy(i)).ThenBy(static i => i.Quality).SelectMany(i => Enumerable.Repeat(i, Math.Min(i.Num, most)))
    ];

    /// <summary>How many levels an artifact gains by so much experience.</summary>
    public static int LevelsFor(Item artifact, int experience)
    {
        var levels = 0;
        while (HalidomSystem.EnchantExp.Instance.getExperience(artifact.Quality, artifact.EnchantLevel + levels) is > 0 and var step && experience >= step)
        {
            experience -= step;
            levels++;
        }

        return levels;
    }

    private static bool IsEnergy(Item item) => item.ID > FirstEnergyCell;
}

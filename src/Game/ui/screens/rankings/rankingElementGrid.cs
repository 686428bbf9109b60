using System.Globalization;
using ClientCore;
using Engine;

namespace Game;

/// <summary>One row of a ranking. A template may leave out what stands in no row of its window.</summary>
public sealed class rankingElementGrid : Component
{
    private const int LastRank = 50;

    public Label? mName;
    public Label mValueInfo = null!;
    public Label mRank = null!;

    /// <summary>Stands before the first three, with one of <see cref="mWinnerThree"/>.</summary>
    public Image? mWinnerFlag;
    public Picture[] mWinnerThree = [];

    /// <summary>Stands where the rank would, for those who have none.</summary>
    public SceneObject? mNotRankFlag;

    /// <summary>The head that the player has chosen.</summary>
    public Image? mIcon;

    /// <summary>The organization that the player belongs to.</summary>
    public Label? mGuidPresidentName;
    public UGUI_BaseHeroTipsGrid[] mTeamMembers = [];

    /// <param name="data">What the server tells of the player.</param>
    /// <param name="value">What the ranking is about.</param>
    public void attach(Json data, int rank, int value)
    {
        mName.Show(data["n"].Text);
        mValueInfo.Text = $"{value}";
        mRank.Text = $"{rank}";
        mRank.SetActive(rank is >= 1 and <= LastRank);
        mNotRankFlag?.SetActive(rank is < 1 or > LastRank);
        mWinnerFlag.SetActive(rank is >= 1 and <= 3);
        mWinnerFlag?.OverridePicture = mWinnerThree.ElementAtOrDefault(rank - 1);
        mGuidPresidentName.Show(data["g"].Text);
        var team = data["t"].Text.Split(';', StringSplitOptions.RemoveEmptyEntries);
        for (var i = 0; i < mTeamMembers.Length; i++)
        {
            mTeamMembers[i].SetActive(i < team.Length);
            if (i < team.Length)
                mTeamMembers[i].Attach(HeroOf(team[i]));
        }

        var head = HeroLook.Of(data["hi"].Int).Head;
        mIcon.Show(head ?? (team.Length > 0 ? HeroLook.Of(HeroOf(team[0]).ID).Head : null));
    }

    /// <param name="text">Id, quality, stars and level.</param>
    private static Card.MetaData HeroOf(string text)
    {
        var numbers = Array.ConvertAll(text.Split(','), static number => int.Parse(number, CultureInfo.InvariantCulture));
        return new Card.MetaData { ID = numbers[0], Quality = numbers[1], Star = numbers[2], Level = numbers[3] };
    }
}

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

    /// <summary>The organization of a player, or the leader of an organization.</summary>
    public Label? mGuidPresidentName;
    public SceneObject? mTeamGroup;
    public UGUI_BaseHeroTipsGrid[] mTeamMembers = [];

    /// <summary>What an organization has brought together, in place of a team.</summary>
    public Label? mGuildDonation;

    /// <summary>Leads to the player's team.</summary>
    public SceneObject? mLookOtherBtn;

    /// <summary>What the server tells of the player who is shown.</summary>
    public Json mData { get; private set; } = Json.None;

    public int mRankValue { get; private set; }

    /// <param name="data">What the server tells of the player.</param>
    /// <param name="value">What the ranking is about.</param>
    public void attach(Json data, int rank, int value)
    {
        mData = data;
        Show(rank, data["n"].Text, value, isGuild: false);
        mGuidPresidentName.Show(data["g"].Text is { Length: > 0 } guild ? $"Organization: {guild}" : "");
        var team = Rankings.TeamOf(data).ToDictionary(static hero => hero.Place, static hero => hero.Hero);
        foreach (var (place, cell) in mTeamMembers.Index())
        {
            cell.SetActive(team.ContainsKey(place));
            if (team.TryGetValue(place, out var hero))
                cell.Attach(hero);
        }

        // The player may have changed it since the ranking was made.
        var head = Global.player is { } me && me.UUID == data["u"].Text ? me.HeadIconID : data["hi"].Int;
        mIcon.Show(HeroLook.Of(head).Head ?? team.Values.Select(static hero => HeroLook.Of(hero.ID).Head).FirstOrDefault());
    }

    public void guildAttach(GuildSystem.GuildRankInfo info)
    {
        mData = Json.None;
        Show(info.Rank, info.GuildName, info.GuildLevel, isGuild: true);
        mGuidPresidentName.Show($"Leader: {info.PresidentName}");
        mGuildDonation.Show($"Organization Contribution: {info.GuildContribution:N0}");
        mIcon.Show(HeroLook.Of(info.GuildHeadID).Head);
    }

    /// <summary>Tells where the player comes from in place of the organization. Only the way to the team is closed there.</summary>
    public void ShowServer()
    {
        mGuidPresidentName.Show($"Server: {mData["sn"].Text}");
        mLookOtherBtn?.SetActive(false);
    }

    private void Show(int rank, string name, int value, bool isGuild)
    {
        mRankValue = rank;
        mName.Show(name);
        mValueInfo.Text = $"{value:N0}";
        mRank.Text = $"{rank}";
        mRank.SetActive(rank is >= 1 and <= LastRank);
        mNotRankFlag?.SetActive(rank is < 1 or > LastRank);
        mWinnerFlag.SetActive(rank is >= 1 and <= 3);
        mWinnerFlag?.OverridePicture = mWinnerThree.ElementAtOrDefault(rank - 1);
        mTeamGroup?.SetActive(!isGuild);
        mGuildDonation.SetActive(isGuild);
        mLookOtherBtn?.SetActive(!isGuild);
    }
}

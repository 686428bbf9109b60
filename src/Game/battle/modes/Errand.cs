using ClientCore;

namespace Game;

/// <summary>
/// For whom a battle is fought: who is asked for it and told of its end, what it offers on the way, and where the player
/// goes on afterwards. How a dungeon is fought is the matter of its <see cref="DungeonRules"/>.
/// </summary>
public abstract partial class Errand
{
    /// <summary>What scripts ask for: the errand that a window is open for, else the one that is under way.</summary>
    internal static Errand? Current =>
        UIManager.Instance.getUI("FormationFightUI") is not null ? UGUI_FormationFightUI.Errand
        : UIManager.Instance.getUI("DungeonArrayUI") is not null ? UGUI_DungeonArrayUI.Errand
        : UIManager.Instance.getUI("DungeonInfoUI") is not null ? UGUI_DungeonInfoUI.Errand
        : Battle.Current?.Errand;

    /// <summary>The stage that it leads to; −1 without one.</summary>
    public int Stage { get; init; } = -1;

    /// <summary>What the map is loaded for.</summary>
    public virtual MapType Map => MapType.MT_Dungeon;

    /// <summary>The kind of battle screen, a row of its modes.</summary>
    public virtual MapType Screen => MapType.MT_Dungeon;

    /// <summary>How many of the team's places take part.</summary>
    public virtual int Places => 3;

    /// <summary>The server is told the team's places first.</summary>
    public virtual bool KeepsTeam => true;

    /// <summary>The others of the team come in for those who fall.</summary>
    public virtual bool HasReserves => false;

    /// <summary>All heroes fight by themselves.</summary>
    public virtual bool IsWatched => false;

    /// <summary>The same battle can be fought again at once after such an end.</summary>
    public virtual bool CanBeRepeated(bool isWon) => true;

    /// <summary>The screen tells the conditions for stars, and a victory shows those that it has earned.</summary>
    public virtual bool HasConditions => true;

    /// <summary>The player comes for what lies in the things that can be broken there, star or no star.</summary>
    public virtual bool IsAboutWrecks => false;

    /// <summary>The death of a boss ends the battle for all who came with it.</summary>
    public virtual bool EndsWithItsBoss => true;

    /// <summary>A boss gets an entrance of its own.</summary>
    public virtual bool AnnouncesBosses => true;

    /// <summary>Whoever was only to hold out wins when the time is over.</summary>
    public virtual bool CanBeWonByTime => true;

    /// <summary>The statistics show both sides.</summary>
    public virtual bool CountsBothSides => false;

    /// <summary>Others take the places of those who fall, so bodies neither sink nor stay for long.</summary>
    public virtual bool HasRounds => false;

    /// <summary>A hero who joins after the victory, and is presented in the city.</summary>
    public CardTemplate? Newcomer { get; set; }

    /// <summary>How heroes behave whom nobody steers, in battles without a dungeon; none for its usual way.</summary>
    public virtual string? HeroAI => null;

    /// <summary>Asks for the battle: the player has pressed "Fight" below the team. Some battles begin elsewhere.</summary>
    /// <param name="team">The indexes of the heroes, the steered one first.</param>
    public virtual void Start(Client client, List<int> team)
    {
    }

    /// <summary>The server has set the battle up.</summary>
    public virtual void Prepare(BattleData battleData)
    {
    }

    /// <summary>The battle is decided.</summary>
    public virtual void Finish(DungeonManager run) => run.SendResult();

    /// <summary>Tells the server of the result, again and again until it answers.</summary>
    public virtual void Report(Client client, BattleResult result)
    {
        client.finishDungeon(result.IsWon, result.StarFlags, result.Broken, result.UUID, result.Record);
        ClientData.DungeonData.FinishDungeon(result.DungeonID, result.IsWon, result.Stars);
    }

    /// <summary>The player gives up.</summary>
    public virtual void GiveUp() => DungeonManager.Instance.onLeaveDungeon();

    /// <summary>The window that its battles are prepared in, to which the player comes home however they end; none where several lead there.</summary>
    public virtual string? Home => null;

    /// <summary>The battle's map is left.</summary>
    public virtual void Leave() => SceneManager.Instance.GoHome(this);

    /// <summary>Opens in the city what the player goes on with.</summary>
    /// <param name="isAgain">With the same battle once more.</param>
    public virtual void Return(bool isAgain) => UIManager.Instance.LeadHome(Home ?? WayBack.City);

    /// <summary>The battle may have been decided while nobody was connected.</summary>
    public virtual void OnReconnected()
    {
    }

    /// <summary>Asks for the battle, whose answer then belongs to this errand.</summary>
    protected void Ask(Request question) => GameUpdate.Instance.Ask(question, this);
}

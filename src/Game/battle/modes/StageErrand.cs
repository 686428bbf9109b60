using ClientCore;

namespace Game;

/// <summary>A stage of the campaign.</summary>
public class StageErrand : Errand
{
    private const string Page = "DungeonInfoUI";

    /// <summary>What scripts know the stage's page by.</summary>
    public virtual DungeonInfoType PageKind => DungeonInfoType.T_NormalInfoType;

    /// <summary>What has to be done, told on the stage's page in place of conditions for stars.</summary>
    public virtual string? Task => null;

    /// <summary>What the page calls the attempts that are left.</summary>
    public virtual string AttemptsCaption => "Challenge attempts:";

    /// <summary>The picture of the ticket that a victory takes; none where it takes stamina.</summary>
    public virtual string? Ticket => null;

    /// <summary>Attempts can be bought. Without any the stage is closed; elsewhere it can be fought on for nothing.</summary>
    public virtual bool NeedsAttempts => true;

    /// <summary>Whoever has earned its stars may have it swept.</summary>
    public virtual bool CanBeSwept => true;

    /// <summary>"Fight" leads to the team first.</summary>
    public virtual bool BeginsWithTeam => false;

    public override bool CanBeRepeated(bool isWon) => !isWon || !NeedsAttempts || UGUI_DungeonInfoUI.IsOpenAfterVictory;

    /// <summary>Where only some heroes are admitted, the strongest of them go until the player chooses.</summary>
    public override IEnumerable<int>? LastTeam => base.LastTeam ?? (Role is null ? null
        : ClientData.CardsData.Cards.Where(Admits).OrderByDescending(static hero => hero.BattlePoint).Take(Places).Select(static hero => hero.ID));

    protected override string TeamFile => $"_LocalTeam_{Heroes}.txt";

    /// <summary>The stage's page shows who goes, and sends them.</summary>
    public override void Keep(IReadOnlyList<Card> team) => Remember(team);

    public override void Start(Client client, List<int> team) => Ask(new C2S_StartDungeon { DungeonID = Stage, CardIndex = team });

    /// <summary>A stage is looked at from the map, from things and from heroes; from there it also leads home.</summary>
    public override void Return(bool isAgain)
    {
        UGUI_DungeonSceneUI.isAfterBattle = true;
        if (WayBack.Current.LeadsOver("DungeonSceneUI"))
            GuideManager.Instance.Trigger(GuideDef.EGuideTriggerType.EGT_STRING_TRIGGER, 0, "DungeonSceneTask");
        if (isAgain)
        {
            UGUI_DungeonInfoUI.ShowAgain(this);
        }
        else if (Home is not null)
        {
            base.Return(isAgain);
        }
        else
        {
            UIManager.Instance.ClickExcitOneUI(Page);
        }
    }
}

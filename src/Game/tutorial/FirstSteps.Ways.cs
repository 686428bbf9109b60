using ClientCore;

namespace Game;

// The ways into the first battles and to the first heroes.
public abstract partial class FirstSteps
{
    /// <summary>Whom the first stages give enough shards for.</summary>
    internal const int Latecomer = 100008;

    private const string Growth = "HeroDetailInfoUI";
    private const string Back = "closeButton";

    /// <summary>Points once more at what helps a hero to grow.</summary>
    private Action? pointAnew;

    /// <summary>Whoever joined the first two, and needs to catch up.</summary>
    internal static Card? Pupil
    {
        get
        {
            var heroes = ClientData.CardsData.Cards;
            return heroes.Find(static hero => hero.ID == Latecomer) ?? (heroes.Count < Fighters ? null : heroes.MaxBy(static hero => hero.Index));
        }
    }

    /// <summary>The player looks at somebody who can't learn what the newcomer can, or whom they don't even have.</summary>
    protected bool IsAtAnother => !(UGUI_HeroUIBase.currentCard is { } shown && CanLearn(shown)) && Pupil is { } hero && CanLearn(hero);

    protected const string ModifyTeam = "Press \"Team\" to add characters or modify your team list.";

    /// <summary>What is said of all stages comes once, before what there is to say of one.</summary>
    protected static string AboutStages(string now) => Told.Lines.Add(nameof(AboutStages))
        ? $"You can battle with your team in stages and experience the story.\n{now}"
        : now;

    protected void LightCampaign() => Light("MainUI", "StoryBtn", 180, "Press Battle to enter the stage battle.");

    protected void LightStage(int id, string tips)
    {
        // Whoever has won it on a way of their own is told on the map what comes next.
        if (ClientData.DungeonData.GetDungeonState(id))
            End();
        else
            Light("DungeonSceneUI", $"{id}", 180, tips);
    }

    /// <summary>Whoever has lost without all of their heroes fills the team before they try again.</summary>
    protected sealed override void LightChallenge(string tips)
    {
        if (Told.MissesSomebody && UGUI_FormationMainUI.mInfos?.Take(Fighters).Any(static slot => slot.CardIndex == -1) == true)
            Light("DungeonInfoUI", "formationBtn", 180, "Somebody can still join your team.");
        else
            base.LightChallenge(tips);
        Told.MissesSomebody = false;
    }

    protected void LightHeroes(string tips) => Light("MainUI", "05_Hero_Btn", 180, tips);

    /// <summary>Points at a place of the team that waits for somebody.</summary>
    protected void LightPlace(int place) => Light("FormationMainUI", $"{place}", 0, "Press Empty Positions to add partners to the team.");

    /// <summary>Leads home from the team whoever has nothing to do there. Behind a sign-in, a part begins before it is known what they still have.</summary>
    /// <returns>False for others.</returns>
    protected bool LeavesTeam()
    {
        if (FirstStep.Now is not { IsBehind: true })
            return false;
        LightWayBack("FormationMainUI", "closeButton");
        Destroy();
        return true;
    }

    /// <summary>Points at the newcomer among all heroes.</summary>
    protected void LightPupil(string tips)
    {
        if (Pupil is { } hero)
            Light("HeroListingUI", $"{hero.ID}", 180, tips);
    }

    /// <summary>Whether this part works for a hero.</summary>
    protected virtual bool CanLearn(Card hero) => true;

    /// <summary>Points at a button that lets the shown hero grow. From somebody to whom it gives nothing, it leads back to the newcomer.</summary>
    protected void LightGrowth(string button, int angle, string tips)
    {
        pointAnew = () => LightGrowth(button, angle, tips);
        if (IsAtAnother)
            Light(Growth, Back, 0, FirstStep.Now?.News() ?? "");
        else
            Light(Growth, button, angle, tips);
    }

    /// <summary>The page has turned to another hero.</summary>
    public void ShowAnother()
    {
        if (!IsAchieved && GuideUI.Instance?.Wanted is (Growth, var lit) && IsAtAnother != (lit == Back))
            pointAnew?.Invoke();
    }

    /// <summary>Points at a hero who may join the team.</summary>
    protected void LightFreeHero(int wanted)
    {
        var team = UGUI_FormationMainUI.mInfos ?? [];
        var free = ClientData.CardsData.Cards.FindAll(hero => !team.Exists(slot => slot.CardIndex == hero.Index));
        if ((free.Find(hero => hero.ID == wanted) ?? free.FirstOrDefault()) is { } hero)
            Light("HeroSetFormationUI", $"{hero.ID}", 0);
    }
}

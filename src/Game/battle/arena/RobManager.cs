using ClientCore;
using Engine;

namespace Game;

/// <summary>An attack on another player's mine. The ground gets muddier with every minute, so whoever attacks must hurry.</summary>
public sealed partial class RobManager : StoredTeamFight
{
    /// <summary>A little longer than until the next mud.</summary>
    private const float MudTime = 61;

    /// <summary>The skill that slows the player's heroes, by the full minutes that are left.</summary>
    private static readonly int[] ArrayDebuffSkillID = [400103, 400103, 400102, 400101];

    private bool hasLeft;

    /// <summary>The fight that runs, is on its way, or was left last.</summary>
    public static RobManager Instance => Visit.Single<RobManager>();

    /// <summary>The number of whoever is attacked; −1 without a fight.</summary>
    public int mtargetIndex { get; private init; } = -1;

    protected override Errand Errand { get; } = new PillageErrand();

    protected override bool HasReadyTime => false;

    protected override string EnemyAI => "AIMonsterDungeon";

    private static PVPBattleData? SetUp => CommonPVPBattleData.Instance.mBattleData;

    /// <summary>Takes over the map that is there now.</summary>
    public void onEnterRob() => Enter(SetUp);

    /// <summary>Whether the loot has the item that the player hunts.</summary>
    public bool checkIfResultContainsJewelFarg(List<Reward> rewards) =>
        UGUI_HuntingUI.mPillageInfo is { } hunt && rewards.OfType<IReward>().Any(r => r.ItemType == hunt.ItemType && r.ItemID == hunt.ItemID);

    /// <summary>What the player reads beside loot that lacks it.</summary>
    internal string MissOf(List<Reward> rewards) => UGUI_HuntingUI.mPillageInfo is { } hunt && !checkIfResultContainsJewelFarg(rewards)
        ? $"No {ItemTemplateSet.Instance.getItemTemplate(hunt.ItemType, hunt.ItemID).Name} this time." : "";

    /// <summary>Whoever gives up needs no word about the defeat.</summary>
    public override void GiveUp()
    {
        hasLeft |= Outcome is null;
        base.GiveUp();
    }

    protected override void Begin()
    {
        CreateSelfHero(SetUp!.Attackers);
        CreateEnemyHero(SetUp!.Defenders);
    }

    protected override ActorInfo SheetOf(Card card)
    {
        var sheet = new ActorInfo(card, Errand.Map);
        sheet.Life = sheet.MaxLife;
        sheet.ViewRange *= 2;
        return sheet;
    }

    protected override void Spawn(ActorCreate spawner, Card card, ActorInfo sheet, SceneObject place, bool isFirst) =>
        spawner.createMineRobActor(card.ID, CardTemplateSet.Instance.getCardTemplate(card.ID).ModelUrl, Errand.HeroAI!, sheet, place.Position, isFirst);

    /// <summary>Here the player steers, as in a dungeon.</summary>
    protected override void HandControlTo(ActorBase hero) => DungeonManager.HandControlTo(hero);

    protected override void OnMinute(int left)
    {
        var skill = SkillTemplateSet.Instance.getSkillTemplate(ArrayDebuffSkillID[left]);
        foreach (var hero in mSelfDict.Values)
            hero.GetOrAdd<slowdownState>().setState(hero.Object.Id, skill.ID, (float)skill.NumberOf("effectNumber"), MudTime, true, null, 0, "", false);
    }

    protected override void Report(Client client, bool isWon) => client.finishPillage(isWon, mtargetIndex, SetUp!.UUID);

    [Hears]
    private void onFinishPillage(bool win, int targetIndex, List<Reward> rewards)
    {
        if (targetIndex != mtargetIndex || !TakeAnswer())
            return;
        UIManager.Instance.CloseUI("FightFontUI");
        UIManager.Instance.CloseUI("FightUI");
        needOpenPillObjPage = !checkIfResultContainsJewelFarg(rewards);
        if (hasLeft)
            Leave();
        else
            Running!.Run(showResult(win, rewards));
    }

    private IEnumerator<Wait?> showResult(bool win, List<Reward> rewards)
    {
        if (!win)
        {
            yield return Wait.Seconds(1);
            AudioManager.Instance.playLoseSource();
            var why = mStartTime == 0 ? "Time ran out.\n" : mSelfDict.Count == 0 ? "Your heroes have fallen.\n" : "";
            Tell(why + "Challenge failed! Please keep trying!");
            yield break;
        }

        for (var celebration = Celebrate(); celebration.MoveNext();)
            yield return celebration.Current;
        if (rewards.Count == 0)
        {
            Tell("Sorry, no loot has been found.");
            yield break;
        }

        Message.Instance.SendGetRewardPrompt(rewards, _ => Leave(), type: UGUI_GetRewardPromptBoxUI.mBoxType.GT_RobSuccess);
    }

    private void Tell(string text) =>
        SceneManager.Instance.OnMap.Add(Message.Instance.sendMessageBox(
            new sMessageBoxInfo { type = eMessageBoxType.MB_OkWithoutSel, szContent = text, callback = (_, _) => Leave() }));
}

using ClientCore;
using World;

namespace Game.Tests;

/// <summary>Every stage that the world has, on its own map.</summary>
public sealed class CampaignTests
{
    private static readonly WorldContent content = WorldContent.FromFolder(ContentFiles.Folder);

    public static TheoryData<int> Stages => new(DungeonSet.Instance.Dungeons.Keys.Where(static id => content.Find<DungeonScript>($"dungeons/{id}") is not null));

    [Theory]
    [MemberData(nameof(Stages))]
    public void AStageIsWonOnceAllOfItsGroupsFell(int id)
    {
        using var stage = new DungeonStage(isOnGameMaps: true);
        var (dungeon, script) = (DungeonSet.Instance.getDungeon(id), content.Get<DungeonScript>($"dungeons/{id}"));
        stage.Start(BattleSetup.Make("battle", dungeon, script, [HeroBook.Make(DungeonStage.Hero, 60)]), id);
        stage.UntilFight();
        var seen = new HashSet<PlacedActor>();
        for (var second = 0; second < 60 && stage.Run.dungeonState != DungeonState.DS_End; second++)
        {
            if (StoryDialogUI.mCallback is not null)
                stage.EndStory();
            foreach (var monster in stage.Monsters.Where(static monster => monster.Object.IsActive))
            {
                seen.Add(new PlacedActor(monster));
                monster.onHitIgnoreImmune(stage.Heroes[0], -1, false, monster.Info.MaxLife * 2 / 5, false, false, 0, false);
            }

            stage.Runtime.Advance(1);
        }

        Assert.True(stage.Run.mCurDungeonResult);
        Assert.Equal(Units(script), seen.Count);
    }

    private static int Units(DungeonScript script) => script.Script
        .SelectMany(static action => action.GetType().GetFields().Select(field => field.GetValue(action)).OfType<List<Dungeon.Monster>>()).Sum(static group => group.Count);
}

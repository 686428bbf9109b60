using Engine;

namespace Game;

// What only the floors of the endless tower have: a chest, and others who go on where the team has fallen.
public sealed partial class DungeonManager
{
    private const string Chest = "heroes/Chest";

    /// <summary>Lets the floor's chest fall where the last enemy stood. Its opening leads on.</summary>
    public void AddEndlessChest()
    {
        if (GameObjectPoolMgr.Instance.CreateGameObject(Chest, "Chest") is not { } chest)
        {
            // Without it, nothing else would lead on.
            UIManager.Instance.OpenUIAsync("EndlessTowerFightWinUI");
            return;
        }

        chest.SetParent(Battle.Root);
        chest.Position = ActorManager.Instance.CalActorPosition(bossDeathPoint);
        chest.Snap();
        CameraManager.Instance.setCameraPosition(chest.Position);
        chest.Get<EndlessTowerChest>()!.Fall();
    }

    /// <summary>Goes on with the new team of <see cref="Global.battleData"/> where the last hero fell, as if the floor began there.</summary>
    public void onChangeEndlessMember()
    {
        Battle.Current!.Ending = ending = new Ending();
        Global.OpenAI = true;
        ForgetRunes();
        GameManager.Instance.mRoles.Clear();
        mTeamRoles.Clear();
        mCreatingActorID.Clear();
        mCurDungeonTime = mDungeonTimeLimitation;
        CameraManager.Instance.setCameraPosition(mEndlessTowerAllDeadPos);
        PlaceTeam(mEndlessTowerAllDeadPos, default);
    }

    /// <summary>Makes the chest ready, which may take a moment.</summary>
    internal static void PrepareChest(System.Action then) => GameObjectPoolMgr.Instance.Prepare(Chest, "Chest", (_, _, _, _) => then());
}

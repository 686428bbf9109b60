using ClientCore;
using Engine;

namespace Game;

public sealed partial class ActorCreate
{
    /// <summary>What a kind of battle makes of a spawn.</summary>
    /// <param name="Report">
    /// Tells the mode, which may count its units: it hears of none when there was no model to make one of.
    /// </param>
    private sealed record SpawnMode(Action<Battle, ActorCreate, ActorBase?> Report)
    {
        public static readonly SpawnMode Dungeon = new((battle, _, unit) => battle.Dungeon?.onActorCreated(unit))
        {
            IsBoss = null, Steers = Steering.WithKeys, Units = static b => b.Dungeon?.TeamRoles,
        };

        public static readonly SpawnMode Story = new((battle, _, unit) => battle.Dungeon?.onNpcCreate(unit))
        {
            Wait = 1, Remains = 1.5, IsRole = false,
            Make = static (c, _) => ActorManager.Instance.AddNpc(c.mCardID, c.mIndex, c.mPosition, Turn.ToDegrees(c.mQuaterRotation)),
        };

        public static readonly SpawnMode Monster = new((battle, _, unit) =>
        {
            if (unit is not null && battle.Dungeon is { CurDungeon: not null } dungeon)
                dungeon.onTriggerMonsterCreate(unit);
        })
        {
            Remains = 1.5, IsRole = false, Make = static (c, _) => Reveal(c.mActor.Actor),
        };

        public static readonly SpawnMode Arena = new((battle, _, unit) => battle.TeamFight?.onActorCreated(unit))
        {
            Steers = Steering.WithoutKeys, Units = static b => b.TeamFight?.mSelfDict,
        };

        public static readonly SpawnMode SummitBackup =
            new((battle, c, unit) => battle.TeamFight?.onBackupCreated(unit, c.mOldActorName))
            {
                Units = static b => b.TeamFight?.mSelfDict,
            };

        public static readonly SpawnMode SummitEnemy =
            new((battle, _, unit) => battle.TeamFight?.onEnemyBackupCreated(unit))
            {
                Side = ActorType.AT_Enemy, IsRole = false, Units = static b => b.TeamFight?.mEnemyDict,
            };

        public static readonly SpawnMode Guard = new((battle, _, unit) => battle.Guard?.onGuardCreated(unit))
        {
            IsGuard = true, IsRole = false,
        };

        public static readonly SpawnMode Guide = new((battle, _, unit) => battle.GuideFight?.onFriendActorCreated(unit))
        {
            Remains = 1.5, IsRole = false,
        };

        public static readonly SpawnMode GuideBoss = new((battle, _, unit) => battle.GuideFight?.onActorCreated(unit))
        {
            Wait = 0.1, TakesTurns = false, IsBoss = true, IsRole = false,
        };

        public static readonly SpawnMode MineRob = new((battle, _, unit) => battle.TeamFight?.onActorCreated(unit))
        {
            Steers = Steering.WithKeys, Units = static b => b.TeamFight?.mSelfDict,
        };

        public static readonly SpawnMode EndlessTower =
            new((battle, c, unit) => battle.Dungeon?.onEndlessTowerChangeActorCreated(c.mOldActorName, unit))
            {
                IsBoss = null, Units = static b => b.Dungeon?.TeamRoles,
            };

        public static readonly SpawnMode WorldBoss = new(static (_, _, _) => { }) { Steers = Steering.WithKeys };

        /// <summary>Whether the player's own hero becomes the one that the keyboard steers as well.</summary>
        private enum Steering
        {
            None,
            WithoutKeys,
            WithKeys,
        }

        /// <summary>Seconds until the unit appears.</summary>
        public double Wait { get; init; } = 1.5;

        /// <summary>Waits longer or shorter than the spawn before it.</summary>
        public bool TakesTurns { get; init; } = true;

        public bool ShakesView { get; init; }

        /// <summary>Seconds for which the effect stays when the unit is there.</summary>
        public double Remains { get; init; } = 2.5;

        /// <summary>None for the player's side: the hero that the player steers or a friend.</summary>
        private ActorType? Side { get; init; }

        /// <summary>None for what the hero table says.</summary>
        private bool? IsBoss { get; init; } = false;

        private bool IsGuard { get; init; }

        private Steering Steers { get; init; }

        /// <summary>The unit joins the list of all that fight.</summary>
        private bool IsRole { get; init; } = true;

        /// <summary>The mode's own table that the unit joins.</summary>
        private Func<Battle, IDictionary<int, ActorBase>?>? Units { get; init; }

        private Func<ActorCreate, SpawnMode, ActorBase?> Make { get; init; } = MakeUnit;

        public void Spawn(ActorCreate request)
        {
            if (Battle.Current is not { } battle)
                return;
            var unit = Make(request, this);
            if (unit is not null)
                Enlist(battle, unit, request.mbSelf);
            Report(battle, request, unit);
        }

        private static ActorBase? MakeUnit(ActorCreate c, SpawnMode mode)
        {
            var side = mode.Side ?? (c.mbSelf ? ActorType.AT_Self : ActorType.AT_Friend);
            var isBoss = mode.IsBoss ?? CardTemplateSet.Instance.getCardTemplate(c.mCardID).IsBoss;
            var unit = ActorManager.Instance.AddActor(
                c.mModelUrl, c.mAiString, c.mActorName, c.mPosition, c.mHalidomEffectState, c.mInfo, true, isBoss, side,
                default, true, null, mode.IsGuard);
            unit?.Object.Rotation = c.mQuaterRotation;
            return unit;
        }

        private static ActorBase? Reveal(ActorBase? monster)
        {
            if (monster is { mIsAlive: false })
            {
                // It fell with its boss before anybody saw it.
                monster.OnRecycle();
                GameObjectPoolMgr.Instance.Recycle(monster.Object);
                return null;
            }

            monster?.Object.SetActive(true);
            return monster;
        }

        private void Enlist(Battle battle, ActorBase unit, bool isOwn)
        {
            if (isOwn && Steers == Steering.WithKeys)
                ActorManager.Instance.GiveToPlayer(unit);
            else if (isOwn && Steers == Steering.WithoutKeys)
                (battle.mainCharacter, battle.PlayerInstanceID) = (unit.Object, unit.Object.Id);
            if (IsRole)
                GameManager.Instance.mRoles.Add(unit);
            if (Units?.Invoke(battle) is { } units)
                units[unit.Object.Id] = unit;
        }
    }
}

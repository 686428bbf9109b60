using System.Numerics;
using ClientCore;
using static ClientCore.BattleClient;
using S2C_Login = ClientCore.BattleClient.S2C_Login;

namespace World;

/// <summary>
/// One battle between players. It decides everything by itself, in steps of a tenth of a second: what players send are
/// wishes. Its time is told in seconds since it was opened.
/// </summary>
internal sealed partial class Match
{
    public const double StepTime = 0.1;

    /// <summary>Whoever takes longer to load is played for until he comes.</summary>
    private const double LongestGathering = 20;

    /// <summary>The last blow is seen before the result comes up.</summary>
    private const double Aftermath = 1.5;
    private const int UnitsAMessage = 8;

    private readonly SkillBook skills;
    private readonly BattleGame.GameInfo info;
    private readonly List<UnitKind> kinds = [];
    private readonly GameRules rules;

    /// <summary>Of each side.</summary>
    private readonly List<UnitAI>[] controllers = [[], []];

    /// <summary>Decides which side begins the first step: equals who run at each other always meet after as many.</summary>
    private readonly int lot;
    private double begins = double.MaxValue;
    private double ends = double.MaxValue;
    private int decision;
    private long steps;

    /// <summary>Has everything that the tables know in it; they aren't asked any more when the battle runs.</summary>
    public Match(int number, BattleOrder order, Battlefield field, SkillBook skills, Random random)
    {
        this.skills = skills;
        Field = field;
        Rate = order.Rate;
        Random = random;
        lot = random.Next(2);
        var game = order.Game;
        info = new BattleGame.GameInfo
        {
            GameID = game.GameID,
            GameIndex = number,
            GameType = game.GameType,
            MaxFighterPerSide = game.MaxFighterPerSide,
            MaxActorPerFighter = game.MaxHeroPerFighter,
            MaxSide = order.Sides.Count,
            MapID = game.MapID
        };
        rules = GameRules.For(this, order);
        for (var side = 0; side < order.Sides.Count; side++)
        {
            foreach (var player in order.Sides[side])
                Enter(player, side, game.MaxHeroPerFighter);
        }
        LendLife();
        rules.Prepare();
    }

    public Battlefield Field { get; }

    /// <summary>How much more than usual points count.</summary>
    public float Rate { get; }

    public Random Random { get; }

    public List<Fighter> Fighters { get; } = [];

    /// <summary>Everybody, also the dead. A unit stands where its index says.</summary>
    public List<Unit> Units { get; } = [];

    /// <summary>Seconds since the match was opened.</summary>
    public double Now => steps * StepTime;

    /// <summary>Seconds since the fight began; below 0 before it.</summary>
    public double Fought => Now - begins;

    public bool HasBegun => begins < double.MaxValue;

    public bool IsOver { get; private set; }

    private bool IsDecided => ends < double.MaxValue;

    /// <summary>
    /// The sides in the order in which they act in this step. Of two who strike at the same time, the first one wins, so both sides take
    /// turns in beginning.
    /// </summary>
    private ReadOnlySpan<int> SidesInTurn => (steps + lot) % 2 == 0 ? [0, 1] : [1, 0];

    /// <summary>The side that wins because all players of another one have given up, −1 where none is left to see it; null while there are some on each.</summary>
    private int? Heir
    {
        get
        {
            HashSet<int> sides = [.. Fighters.Where(static fighter => fighter is { HasLeft: false, Player.IsResident: false }).Select(static fighter => fighter.Side)];
            return Fighters.Find(fighter => fighter.HasLeft && !sides.Contains(fighter.Side)) is null ? null : sides.FirstOrDefault(-1);
        }
    }

    /// <summary>What somebody hears who has no place in any match.</summary>
    public static byte[] Refusal => Encode(new S2C_Login());

    /// <summary>Whole seconds, as players count them. Sums of steps are often a trifle more than they should be.</summary>
    public static int SecondsOf(double time) => (int)Math.Ceiling(time - StepTime / 2);

    /// <summary>The player who signs in; null when it is none of this match, or one who has given up.</summary>
    public Fighter? FindPlayer(C2S_Login login) => Fighters.Find(fighter =>
        fighter is { HasLeft: false, Player.IsResident: false } && fighter.Player.Key == login.GameIndex && fighter.Player.UUID == login.UUID);

    /// <summary>Lets a player in, and tells what there is to load.</summary>
    public void Welcome(Fighter fighter, Visitor visitor)
    {
        if (fighter.Visitor is { } earlier && earlier != visitor)
            earlier.End();
        fighter.Visitor = visitor;
        fighter.IsReady = false;
        info.GameStatus = HasBegun ? BattleGame.enumGameStatus.S_Play : BattleGame.enumGameStatus.S_Init;
        var view = fighter.Steered is { IsThere: true } steered ? steered.Place : Field.Starts[fighter.Side].ToVector();
        BattleReply[] news =
        [
            new S2C_Login { Ok = true, Index = fighter.Index, CampID = fighter.Side },
            new S2C_GameInit { Info = info },
            .. info.ActorInfos.Chunk(UnitsAMessage).Select(static some => new S2C_GameInitActorInfo { ListInfo = [.. some] }),
            new S2C_GameInitActorInfo(),
            new S2C_SetCameraPosition { X = view.X, Z = view.Y }
        ];
        foreach (var message in news)
            visitor.Send(Encode(message));
    }

    /// <summary>A connection has ended; its player may come back.</summary>
    public void Miss(Fighter fighter)
    {
        fighter.Visitor = null;
        fighter.IsReady = false;
    }

    /// <summary>A player gives up. The others hear of it, and his heroes fight on.</summary>
    public void Leave(Fighter fighter)
    {
        if (fighter.HasLeft)
            return;
        fighter.HasLeft = true;
        Tell(new S2C_LeaveGame { PlayerUUID = fighter.Player.UUID });
        Miss(fighter);
    }

    /// <returns>The side that has won, −1 for none; null while the match goes on.</returns>
    public int? Step()
    {
        steps++;
        if (Heir is { } heir)
            return heir;
        if (!HasBegun)
        {
            if (Now >= LongestGathering || Fighters.TrueForAll(static fighter => fighter.IsReady || fighter.Player.IsResident || fighter.HasLeft))
                Begin();
            return null;
        }
        if (!IsDecided)
        {
            if (rules.IsOn)
            {
                foreach (var side in SidesInTurn)
                    controllers[side].ForEach(static controller => controller.Think());
                Land();
                foreach (var side in SidesInTurn)
                    Fight(side);
            }
            rules.Step();
            if (rules.Winner is { } winner)
            {
                (decision, ends) = (winner, Now + Aftermath);
                // Clients let everybody run on whom nobody stops.
                Units.ForEach(Stop);
            }
        }
        if (steps % 10 == 0)
            TellStanding();
        return Now >= ends ? decision : null;
    }

    /// <summary>Ends the match, whatever the rules say.</summary>
    public BattleOutcome End(int winner)
    {
        IsOver = true;
        Tell(new S2C_GameOver { WinCampID = winner });
        return new BattleOutcome(winner, rules.Points,
        [
            .. Fighters.Select(static fighter => new FightGame.PlayerRecord
            {
                UUID = fighter.Player.UUID, Kills = fighter.Kills, Death = fighter.Deaths, CampID = fighter.Side
            })
        ]);
    }

    /// <summary>Tells something to everybody who sees the field, or to one of them.</summary>
    public void Tell(BattleReply message, Fighter? only = null)
    {
        if (only is { IsReady: false } || only is null && !Fighters.Exists(static fighter => fighter.IsReady))
            return;
        var text = Encode(message);
        foreach (var fighter in Fighters)
        {
            if (fighter.IsReady && (only ?? fighter) == fighter)
                fighter.Visitor?.Send(text);
        }
    }

    /// <summary>Adds the values of a kind of unit, which must be known before anybody comes.</summary>
    /// <returns>Their place among those of the match.</returns>
    public int AddKind(Card card)
    {
        var values = Describe(card);
        info.ActorInfos.Add(values);
        kinds.Add(new UnitKind(kinds.Count, values, card.CardCampType, card.CardSubType, skills.Of(values)));
        return kinds.Count - 1;
    }

    /// <summary>Builds a tower, before anybody comes.</summary>
    /// <param name="lives">How many times its own life it has.</param>
    public void Build(Battlefield.Tower tower, int lives)
    {
        var card = HeroBook.Make(tower.Unit, 1);
        card.Life *= lives;
        Unit unit = new(Units.Count, kinds[AddKind(card)], tower.Side, null)
        {
            Tower = tower, CountsHits = true, Radius = tower.Radius, Home = new(tower.X, tower.Z)
        };
        Units.Add(unit);
        Place(unit);
    }

    /// <summary>Sends a monster or footman onto the field. It takes the index of one who fell long ago.</summary>
    public Unit Send(int kind, int side, Vector2 place, bool countsHits = false, bool isBoss = false)
    {
        const double longAgo = 5;
        var unit = Units.Find(unit => unit is { Fighter: null, Tower: null, IsAlive: false } && unit.Kind == kind && unit.Side == side && unit.FellAt + longAgo < Now);
        if (unit is null)
        {
            unit = new Unit(Units.Count, kinds[kind], side, null) { CountsHits = countsHits, IsBoss = isBoss };
            Units.Add(unit);
            controllers[side].Add(new UnitAI(this, unit));
        }
        unit.Home = Field.Keep(place);
        Place(unit);
        Show(unit);
        return unit;
    }

    /// <summary>Brings a hero onto the field whose turn has come, or who has recovered.</summary>
    public void Bring(Unit unit)
    {
        unit.IsOut = true;
        unit.IsSecond = false;
        Place(unit);
        Show(unit);
    }

    /// <summary>Takes a hero from the field who is still alive.</summary>
    public void Withdraw(Unit unit)
    {
        unit.IsOut = false;
        Tell(new S2C_DestroyActor { Index = unit.Index });
    }

    /// <summary>Has a player steer another one of his heroes.</summary>
    public void Steer(Fighter fighter, Unit unit)
    {
        fighter.Steered = unit;
        Tell(new S2C_ChangeCtrlHero { ActorIndex = unit.Index }, fighter);
    }

    /// <summary>Shows a unit that has come onto the field.</summary>
    private void Show(Unit unit, Fighter? only = null)
    {
        if (unit.Tower is { } tower)
        {
            Tell(new S2C_CreateTower
            {
                InfoIndex = unit.Kind, ActorIndex = unit.Index, CampID = unit.Side, TowerID = tower.ID, CurLife = unit.Life,
                X = unit.Place.X, Z = unit.Place.Y, OriX = unit.Facing.X, OriZ = unit.Facing.Y
            }, only);
            return;
        }
        Tell(new S2C_CreateActor
        {
            InfoIndex = unit.Kind, ActorIndex = unit.Index, PlayerIndex = unit.Fighter?.Index ?? -1, CampID = unit.Side,
            CurLife = unit.Life, Hero = unit.Fighter is not null, X = unit.Arrival.X, Z = unit.Arrival.Y, OriX = unit.Facing.X, OriZ = unit.Facing.Y
        }, only);

        // Clients take everything of a new unit for ready.
        foreach (var (slot, time) in unit.ReadyAt)
        {
            if (time > Now && (only is null || only == unit.Fighter))
                TellRest(unit, slot);
        }
    }

    /// <summary>Once a second: the clock, how it stands, and where everybody is.</summary>
    public void TellStanding()
    {
        S2C_NotifyCampInfo standing = new() { GameTime = SecondsOf(rules.TimeLeft), GameType = info.GameType };
        rules.AddStanding(standing.CampInfos);
        Tell(standing);
        foreach (var unit in Units)
        {
            if (unit is not { IsThere: true, Tower: null })
                continue;
            Tell(new S2C_ActorSync
            {
                ActorInfo =
                {
                    ActorIndex = unit.Index, PosX = unit.Arrival.X, PosZ = unit.Arrival.Y, OriX = unit.Facing.X, OriZ = unit.Facing.Y,
                    MoveSpeed = (int)Math.Round(unit.Speed), AttackSpeed = (int)Math.Round(unit.Info.AttackSpeed)
                }
            });
            if (unit.SkillParts.Any(static part => part.Effect.Partner > 0))
                TellPartner(unit);
        }
    }

    /// <summary>
    /// Which one of a hero of two fights. Clients see them change places in the ultimate, unless that is cut short, or they come later.
    /// </summary>
    private void TellPartner(Unit unit)
    {
        const int skillEffect = 59;
        const int first = 3;
        const int second = 1;
        Tell(new S2C_ActorAddState
        {
            Index = unit.Index, CasterIndex = unit.Index, SkillID = UltimateSlot, Type = skillEffect, Seconds = unit.IsSecond ? second : first
        });
    }

    private static byte[] Encode(BattleReply message)
    {
        Wire writer = new();
        BattleMessages.Replies.Write(writer, message);
        return writer.Written.ToArray();
    }

    private static BattleGame.ActorInfo Describe(Card card) => new()
    {
        ID = card.ID,
        CardType = card.CardType,
        Star = card.Star,
        Quality = card.Quality,
        Level = card.Level,
        AttackRange = card.AttackRange,
        ViewRange = card.ViewRange,
        Life = card.Life,
        Attack = card.Attack,
        PhysicsDefense = card.PhysicsDefense,
        MagicDefense = card.MagicDefense,
        DefenseParam = card.DefenseParam,
        Critical = card.Critical,
        CriticalEffect = card.CriticalEffect,
        Hit = card.Hit,
        Dodge = card.Dodge,
        LifeRecovery = card.LifeRecovery,
        AttackSpeed = card.AttackSpeed,
        MoveSpeed = card.MoveSpeed,
        AntiCritical = card.AntiCritical,
        StealLife = card.StealLife,
        ReduceSkillCooldown = card.ReduceSkillCooldown,
        DamageAmplify = card.DamageAmplify,
        DamageResist = card.DamageResist,
        DamageAmplifyEx = card.DamageAmplifyEx,
        DamageResistEx = card.DamageResistEx,
        BattlePoint = card.BattlePoint,
        HalidomEffect = Math.Max(0, card.HalidomEffect),
        // The place says which skill it is, so empty ones go along.
        Skills = [.. card.Skills.Select(static skill => HeroBook.SkillOf(skill) ?? new Skill())],
        ExtraSkills = [.. card.ExtraSkills.Select(HeroBook.SkillOf).OfType<Skill>()]
    };

    private void Enter(BattlePlayer player, int side, int heroes)
    {
        Fighter fighter = new(player, Fighters.Count, side);
        Fighters.Add(fighter);
        var leader = player.Team[0];
        BattleGame.FighterInfo row = new()
        {
            Level = player.Level,
            CardID = leader.ID,
            CardQuality = leader.Quality,
            CardStar = leader.Star,
            BattlePoint = player.Team.Sum(static card => card.BattlePoint),
            Name = player.Name,
            UUID = player.UUID
        };
        info.FighterInfos.Add(row);
        foreach (var card in player.Team.Take(heroes))
        {
            var kind = AddKind(card);
            row.ActorInfoIndex.Add(kind);
            Unit unit = new(Units.Count, kinds[kind], side, fighter) { Returns = rules.HeroesReturn, IsOut = rules.HeroesComeAtOnce, Home = HomeOf(fighter) };
            Units.Add(unit);
            fighter.Units.Add(unit);
            controllers[side].Add(new UnitAI(this, unit));
            Place(unit);
        }
        fighter.Steered = fighter.Units[0];
    }

    /// <summary>
    /// Each hero of a side has his own place there, the first of three a little ahead so that none hides another, and the next three before
    /// them, as a spring may be behind. Those who come one after the other all begin in the first place, from which they see their opponent.
    /// </summary>
    private Vector2 HomeOf(Fighter fighter)
    {
        const int abreast = 3;
        const float gap = 2.2f;
        var start = Field.Starts[fighter.Side].ToVector();
        var ahead = Ahead(start);
        var number = rules.HeroesComeAtOnce ? Units.Count(unit => unit.Side == fighter.Side) : 0;
        // 0, 1, −1: the first stands in the middle.
        var aside = number % abreast * (number % abreast == 2 ? -0.5f : 1);
        var behind = 0.6f * aside * aside - number / abreast;
        return Field.Keep(start + new Vector2(ahead.Y, -ahead.X) * aside * gap - ahead * behind * gap);
    }

    private Vector2 Ahead(Vector2 place) => DirectionOf(Field.Middle.ToVector() - place, Vector2.UnitY);

    /// <summary>Puts a unit, unhurt, where it begins.</summary>
    private void Place(Unit unit)
    {
        unit.Place = unit.Home;
        unit.Facing = Ahead(unit.Place);
        unit.Forget();
        unit.Life = unit.MaxLife;
    }

    private void Begin()
    {
        begins = Now + rules.ReadyTime;
        foreach (var fighter in Fighters)
        {
            if (fighter.IsReady)
                ShowField(fighter);
        }
        rules.Begin();
    }

    private void ShowField(Fighter fighter)
    {
        Tell(new S2C_GameStart(), fighter);
        // Clients take the first of their own heroes as the one whom the player steers.
        foreach (var unit in Units.OrderBy(unit => unit.Tower is not null ? 0 : unit == fighter.Steered ? 1 : unit.Fighter == fighter ? 2 : 3))
        {
            if (!unit.IsThere && !IsAwaited(unit))
                continue;
            Show(unit, fighter);
            foreach (var state in unit.StatusEffects)
                TellState(unit, state, fighter);
            if (unit is { Goal: not null, IsWayTold: true })
                Tell(DescribeWay(unit), fighter);
            if (unit.Threat is not null)
                Tell(DescribeThreat(unit), fighter);
        }

        // Everybody has a head there by now, on which the seconds are counted.
        foreach (var fallen in Units.Where(IsAwaited))
        {
            if (fallen.Returns)
                TellReturn(fallen, fighter);
            Tell(new S2C_DestroyActor { Index = fallen.Index }, fighter);
        }

        TellStanding();
        rules.Greet(fighter);
    }

    private bool IsAwaited(Unit unit) => rules.FallenAreAwaited && unit is { Fighter: not null, IsOut: true, IsAlive: false };
}

using System.Numerics;
using Engine;

namespace Game.Tests;

public sealed class CoupleTests
{
    [Fact]
    public void BothModelsOfACoupleTellItWhatTheirClipsCall()
    {
        using var arena = new Arena();
        var couple = arena.Place<Couple>("couple", ActorType.AT_Self, Vector3.Zero);
        new SceneObject("first", couple.Object).Add<CoupleScriptA>();
        new SceneObject("second", couple.Object).Add<CoupleScriptB>();
        foreach (var model in (string[])["first", "second"])
        {
            var clip = couple.Object.Child(model)!;
            clip.Send("onCastSkill");
            clip.Send("playSkillEffects", 2);
            clip.Send("onOtherJumpIn");
            clip.Send("startRush");
            clip.Send("onCastEnd");
        }

        Assert.Equal(["casts True", "effect 2 of the first", "second jumps", "ends", "casts False", "effect 2 of the second", "first jumps", "ends"], couple.Heard);
    }

    private sealed class Couple : ActorBase
    {
        public List<string> Heard { get; } = [];

        public override void onCastSkill(bool isHeroA) => Heard.Add($"casts {isHeroA}");

        public override void playSkillEffectsA(int nID) => Heard.Add($"effect {nID} of the first");

        public override void playSkillEffectsB(int nID) => Heard.Add($"effect {nID} of the second");

        public override void onJumpInA() => Heard.Add("first jumps");

        public override void onJumpInB() => Heard.Add("second jumps");

        public override void onCastEnd() => Heard.Add("ends");
    }
}

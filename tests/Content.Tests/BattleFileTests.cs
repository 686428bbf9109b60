/*
 * Checks that the content build finds mistakes in text files and says where they are. A test
 * writes small files into its own ContentFolder by path, calls Build and compares the returned
 * lines, which read "path(line): error: what is wrong". Where the whole list is compared, a
 * missing, extra or misplaced line fails the test as well. Such lists are ordered by path, then by
 * line number.
 */
namespace Content.Tests;

public sealed class BattleFileTests : IDisposable
{
    private readonly ContentFolder content = new();

    public void Dispose() => content.Dispose();

    [Fact]
    public void MistakesInAnimatorsAndEffectsFailTheBuild()
    {
        content["animators/unit.graph"] = """
            graph unit
              state stand
                to run
            """;
        // There is a graph called unit but no timeline, and like= asks for a timeline. Doom stands
        // on Axe, which exists, so it gets no mistake of its own.
        content["animators/Axe.timeline"] = """
            timeline Axe like=unit
            timeline Doom like=Axe
              clip stand
                at end
            """;
        // Of two effects with the same name, the later one is reported, at its own first line (5).
        content["effects/fight.txt"] = """
            effect hit
              spark
            effect glow
              glow
            effect glow
              glow
            """;

        Assert.Equal(
            [
                "animators/Axe.timeline(1): error: there is no timeline \"unit\" for this one to stand on",
                "animators/unit.graph(3): error: there is no state \"run\"",
                "effects/fight.txt(2): error: an effect has no part \"spark\"",
                "effects/fight.txt(5): error: there are two effects \"glow\"",
            ],
            content.Build());
    }

    [Fact]
    public void EffectsThatTheCodeNamesMustBeThere()
    {
        content["effects/common.txt"] = "effect Stuns\n  glow";
        content["effect/dropAudio.txt"] = "node dropAudio";
        var mistakes = content.Build();
        Assert.Contains("effects/common.txt(1): error: the game shows an effect \"poison\", which is nowhere", mistakes);
        Assert.Contains("effects/common.txt(1): error: the game shows an effect \"Moba_zibao\", which is nowhere", mistakes);
        // "Stuns" answers for stuns, so case doesn't matter in these names, and dropAudio is found
        // in the other folder, effect/.
        Assert.DoesNotContain(mistakes, static m => m.Contains("stuns") || m.Contains("dropAudio"));
    }

    [Fact]
    public void SkillTextsTellWhatGrows()
    {
        // The 32 tabs put growth 32 columns after description, in the header and the row alike; a
        // different number in one of them would move the value under another column. The inner
        // quotes bring literal braces into the interpolated text, so the file holds {param%}.
        content["settings/skills_modified.tsv"] = $"""
            id	name	type	description{new string('\t', 32)}growth
            100101	Cut	0	Strikes for {"{param%}"}.{new string('\t', 32)}param 4, damage 1
            100201	Bash	0	Strikes for {"{parm%}"}.
            """;
        // Row 2 lets param and damage grow, but its text tells only of param. In row 3 the text
        // asks for "parm", a number that skills don't have.
        Assert.Equal(
            [
                "settings/skills_modified.tsv(2): error: doesn't tell players of its damage, which grows with the levels",
                "settings/skills_modified.tsv(3): error: Skills have no number \"parm\".",
            ],
            content.Build());
    }

    /// <summary>The first skill of Axe reads his force, a number and a time.</summary>
    [Fact]
    public void ASkillHasTheNumbersThatItsKitReadsAndTellsThem()
    {
        content["heroes/Axe.txt"] = "node unit\n  Axe";
        // Ties the model to the skill: the card shows heroes/Axe and has 100101 as its first
        // skill, which tells the build whose kit reads the row below.
        content["settings/cards.tsv"] = "id\tmodelUrl\tisHero\tskill1\tskill2\tskill3\tskill4\n1\theroes/Axe\t1\t100101\t0\t0\t0";
        // Counted by tabs, the row sets cooldown 10, damage 7, effectNumber 40 and param 0.9, and
        // leaves range and effectTime empty. Its text speaks of grownAt, for which the row has no
        // value. Moving a column in the header shifts all of this.
        content["settings/skills_modified.tsv"] =
            "id\tname\ttype\tdescription\tlevel\tfirstCooldown\tcooldown\tdamage\trange\ttargets\tcastTime\teffectTime\teffectRange\teffectNumber\teffectDamage\tpercent\tparam\t" +
            "iconUrl\tbreakable\tchargeTime\tattenuation\tparam1\tparam2\tparam3\tparam4\tparam5\tparam6\t" +
            "increase\tawakening\thurtText0\tvalueNow\thurtText1\thurtText2\tnextValue\thurtText3\tgrowth\tgrownAt\n" +
            "100101\tCall\t0\tStrikes for {param%}, and harder from level {grownAt} on.\t1\t\t10\t7\t\t\t\t\t\t40\t\t\t0.9";
        Assert.Equal(
            [
                "settings/skills_modified.tsv(2): error: does more from a level on only with a grownAt, a percent and a text that says so",
                "settings/skills_modified.tsv(2): error: doesn't tell players its effectNumber",
                "settings/skills_modified.tsv(2): error: has a number for damage, which the skill doesn't read",
                "settings/skills_modified.tsv(2): error: has no number for effectTime, which the skill reads",
                "settings/skills_modified.tsv(2): error: has no range",
            ],
            content.Build().Where(static mistake => mistake.StartsWith("settings/skills")).Order());
    }

    [Fact]
    public void WhoeverPlayersCanHaveLacksNothing()
    {
        // Tabs place the values among 39 columns: the skill in the 11th, the head 1095 in the 36th
        // and isHero in the last. The header below has 38 tabs to match.
        string Row(int id, string name, int isHero, int skill = 0) => $"{id}\t{name}{new string('\t', 9)}{skill}{new string('\t', 25)}1095\t\t0\t{isHero}";
        // Story, with the short id 1001, and Wolf, who is no hero, lack as much as the others but
        // bring no complaint. The last row gives 200097, the counterpart of Ben's 100097, camp 4,
        // while Ben's own camp is empty.
        content["settings/cards.tsv"] = string.Join('\n', "id" + new string('\t', 38), Row(1001, "Story", 1), Row(100_095, "Anna", 1, 10009501), Row(100_096, "Wolf", 0), Row(100_097, "Ben", 1), "200097\tBen\t\t\t4");
        // The files from here on split what is needed between the two heroes: Ben gets awakening
        // texts, a source and gear, Anna a shard and a fate. Each is then reported for just what
        // the other has, besides the head, which both lack.
        content["settings/cardwakendisplay.tsv"] = "id\n100097";
        content["settings/cardsoutput.tsv"] = "id\n100097";
        content["world/special-gear.json"] = """{ "Names": { "100097": "Ben's" } }""";
        // The shard of hero 100095 has the id 1001095; for Ben the build looks for 1001097.
        content["settings/itemfragment.tsv"] = "type\tid\n7\t1001095";
        content["world/fates.json"] = """{ "Heroes": [{ "Heroes": [100001, 100095] }] }""";
        Assert.Equal(
            [
                "settings/cards.tsv(3): error: Anna has no gear of their own in world/special-gear.json",
                "settings/cards.tsv(3): error: Anna has no head 1095 in pictures/heroes.txt",
                "settings/cards.tsv(3): error: Anna has no row in settings/cardsoutput.tsv, which tells where to get them",
                "settings/cards.tsv(3): error: Anna has no skill 10009501 in settings/skills_modified.tsv",
                "settings/cards.tsv(3): error: Anna has no texts of awakening in settings/cardwakendisplay.tsv",
                "settings/cards.tsv(5): error: Ben has another camp in row 200097",
                "settings/cards.tsv(5): error: Ben has no fate in world/fates.json",
                "settings/cards.tsv(5): error: Ben has no head 1095 in pictures/heroes.txt",
                "settings/cards.tsv(5): error: Ben has no shard 1001097 in settings/itemfragment.tsv",
            ],
            content.Build());
    }

    [Fact]
    public void MistakesInModelsFailTheBuildOnceWhoeverShowsThem()
    {
        // The broken hat is worn by Axe, and the film shows the rock and Ben. Each mistake is
        // still reported once, in the file that holds it, and not again for the model or film that
        // uses it.
        content["models/parts/hat.txt"] = "part tall\n  ball root siz=1,2,1";
        content["models/heroes/Axe.txt"] = "model Axe\n  hat tall";
        content["models/scenery/rock.txt"] = "model rock\n  hat flat";
        content["models/folk/Ben.txt"] = "model Ben rig=ghost";
        content["films/dawn.txt"] = "film\n  scene\n    piece scenery/rock\n    figure ben folk/Ben";

        Assert.Equal(
            [
                "models/folk/Ben.txt(1): error: there is no rig \"ghost\"",
                "models/parts/hat.txt(2): error: a ball has no \"siz\"",
                "models/scenery/rock.txt(2): error: there is no hat called \"flat\"",
            ],
            content.Build());
    }

    /// <summary>No text has changed since the build that found them sound.</summary>
    [Fact]
    public void ModelsMissAPartThatHasAnotherNameNow()
    {
        const string Rock = "model rock\n  ball root size=1,1,1 color=ffffff";
        content["models/maps/hill.txt"] = "model hill\n  scenery rock";
        content["models/scenery/rock.txt"] = Rock;
        // This first build has to succeed, so that the second one starts from results that were
        // found sound.
        Assert.Empty(content.Build());

        // hill.txt stays as it is, and stone.txt has the very text that rock.txt had. Only the
        // name is gone, so a build that looked at nothing but changed texts would miss the mistake
        // in hill.txt.
        content.Remove("models/scenery/rock.txt");
        content["models/scenery/stone.txt"] = Rock;
        Assert.Equal(["models/maps/hill.txt(2): error: \"scenery\" is neither a shape nor a kind of part"], content.Build());
    }

    [Fact]
    public void MistakesInFilmsFailTheBuild()
    {
        content["models/scenery/rock.txt"] = "model rock\n  ball root size=1,1,1 color=808080";
        content["films/dawn.txt"] = """
            film music=never
              scene sky=never
              scene
                use map/nowhere
                figure anna heroes/Nobody
                figure rock scenery/rock
                shot soon
                shot 2
                  at 1 with=cleo
                    act ben jump
                    act anna jump
                    sound never
                    effect never
            """;

        // Lines are ordered as numbers: 10 comes after 9, where sorting as text would put it
        // first.
        Assert.Equal(
            [
                "films/dawn.txt(1): error: there is no music \"never\"",
                "films/dawn.txt(2): error: there is no sky \"never\"",
                "films/dawn.txt(4): error: there is no template \"map/nowhere\"",
                "films/dawn.txt(5): error: there is no model \"heroes/Nobody\"",
                "films/dawn.txt(6): error: scenery/rock has no clip \"stand\"",
                "films/dawn.txt(7): error: a line \"shot\" says its seconds first, not \"soon\"",
                "films/dawn.txt(8): error: a shot without an eye is black",
                "films/dawn.txt(9): error: the scene has no figure \"cleo\"",
                "films/dawn.txt(10): error: the scene has no figure \"ben\"",
                "films/dawn.txt(12): error: there is no sound \"never\"",
                "films/dawn.txt(13): error: there is no effect \"never\"",
            ],
            content.Build());
    }

    [Fact]
    public void MistakesInRulesOfBehaviourFailTheBuild()
    {
        content["settings/HerosAIPath.tsv"] = "hero\tdungeon\tmonster\tarena\tbattle\tclass\nAxe\tai/axe.pack\t\tdoom\t\tNobody";
        // The last row has a word, attack, where the row above it has a number for the action.
        content["settings/axe.tsv"] = "who\tdistance\taction\tskill\tconditions\n0\t9\t0\t0\t0\n0\t9\tattack\t0\t0";
        var mistakes = content.Build();
        // Only these lines are looked for, so other mistakes in the list don't fail the test.
        Assert.Contains("settings/HerosAIPath.tsv(1): error: there are no rules of behaviour called doom", mistakes);
        Assert.Contains("settings/HerosAIPath.tsv(2): error: names the way to behave Nobody, which does not exist", mistakes);
        Assert.Contains("settings/axe.tsv(3): error: is no rule of behaviour", mistakes);
    }
}

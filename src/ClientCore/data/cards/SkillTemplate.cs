using System.Globalization;

namespace ClientCore;

/// <summary>One skill of the skill table at one of its levels.</summary>
public sealed record SkillTemplate
{
    public SkillTemplate()
    {
    }

    public SkillTemplate(TabFile table, int row)
    {
        ID = table.getInteger(row, 0);
        Name = table.getString(row, 1);
        Type = (Skill.Type)table.getInteger(row, 2);
        Description = Text(3);
        Level = table.getInteger(row, 4);
        InitColddown = table.getFloat(row, 5);
        Colddown = table.getFloat(row, 6);
        Damage = table.getInteger(row, 7);
        Range = table.getFloat(row, 8);
        TargetNumber = table.getInteger(row, 9);
        CastTime = table.getFloat(row, 10);
        EffectTime = table.getFloat(row, 11);
        EffectRange = table.getFloat(row, 12);
        EffectNumber = table.getFloat(row, 13);
        EffectDamage = table.getInteger(row, 14);
        Percent = table.getFloat(row, 15);
        Param = table.getFloat(row, 16);
        IconUrl = table.getString(row, 17);
        CanBreak = table.getInteger(row, 18) == 1;
        ChargeTime = table.getFloat(row, 19);
        Attenuation = table.getInteger(row, 20);
        Params = [.. Enumerable.Range(21, Skill.MaxParamNum).Select(col => table.getFloat(row, col))];
        IncreaseVariable = table.getInteger(row, 27);
        AwakenGrow = table.getString(row, 28);
        HurtDesc0 = Text(29);
        CurrentHurtValue = table.getString(row, 30);
        HurtDesc1 = Text(31);
        HurtDesc2 = Text(32);
        NextHurtValue = table.getString(row, 33);
        HurtDesc3 = Text(34);
        Growth = table.getString(row, 35).Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            .Select(static part => part.Split(' ')).ToDictionary(static part => part[0], static part => double.Parse(part[1], CultureInfo.InvariantCulture));

        GrownAt = table.getInteger(row, 36, 0);

        string Text(int col) => table.getString(row, col).Replace(@"\n", "\n");
    }

    public int ID { get; init; } = -1;
    public string Name { get; } = "";
    public Skill.Type Type { get; }
    public string Description { get; init; } = "";
    public int Level { get; init; }
    public float InitColddown { get; }
    public float Colddown { get; }
    public int Damage { get; }
    public float Range { get; }
    public int TargetNumber { get; }
    public float CastTime { get; }
    public float EffectTime { get; }
    public float EffectRange { get; }
    public float EffectNumber { get; }
    public int EffectDamage { get; }
    public float Percent { get; }
    public float Param { get; }
    public string IconUrl { get; } = "";
    public bool CanBreak { get; }
    public float ChargeTime { get; }
    public int Attenuation { get; }
    public IReadOnlyList<float> Params { get; } = new float[Skill.MaxParamNum];
    public int IncreaseVariable { get; }
    public string AwakenGrow { get; } = "";

    /// <summary>The columns whose numbers grow, and what each level after the first adds, in percent.</summary>
    public IReadOnlyDictionary<string, double> Growth { get; } = new Dictionary<string, double>();

    /// <summary>From that level on the skill does more than at first: before, its chance is 0.</summary>
    public int GrownAt { get; }

    /// <summary>What the skill does on this level.</summary>
    public string Text => Description + HurtDesc0 + CurrentHurtValue + HurtDesc1;

    /// <summary>The same, and what the next level brings.</summary>
    public string TextWithNext => Text + HurtDesc2 + NextHurtValue + HurtDesc3;

    /// <summary>Those sentences of its text that the next level changes: "Friends' attack rises by 10% → 10.3%."</summary>
    public string GrowingText { get; init; } = "";

    // The parts of both, in order.
    public string HurtDesc0 { get; init; } = "";
    public string CurrentHurtValue { get; init; } = "";
    public string HurtDesc1 { get; init; } = "";
    public string HurtDesc2 { get; init; } = "";
    public string NextHurtValue { get; init; } = "";
    public string HurtDesc3 { get; init; } = "";

    /// <summary>A number of the row as it is on this level, by the heading of its column.</summary>
    public double NumberOf(string column) => (1 + Growth.GetValueOrDefault(column) / 100 * (Level - 1)) * column switch
    {
        "cooldown" => Colddown,
        "damage" => Damage,
        "range" => Range,
        "targets" => TargetNumber,
        "castTime" => CastTime,
        "effectTime" => EffectTime,
        "effectRange" => EffectRange,
        "effectNumber" => EffectNumber,
        "effectDamage" => EffectDamage,
        "percent" => Level < GrownAt ? 0 : Percent,
        "param" => Param,
        "grownAt" => GrownAt,
        _ => throw new FormatException($"Skills have no number \"{column}\"."),
    };
}

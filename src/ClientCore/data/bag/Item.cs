namespace ClientCore;

/// <summary>One stack of items that the player owns.</summary>
public sealed partial class Item : IRecord, IComparable<Item>
{
    public const int MaxSubItemNum = 8;

    /// <summary>The stack's key in requests and notices.</summary>
    public int Index;
    public int Num;

    /// <summary>How many the player owns in all stacks; whoever keeps the bag keeps it current.</summary>
    public int NumOwned;
    public int Star;
    public int EnchantLevel;
    public int RefiningLevel;
    public int Experience;
    public int CombineNeedNum;
    public bool CanCombine;
    public OrderedDictionary<MagicAttribute, int> Attributes = [];

    /// <summary>What an artifact is worth when it is fed to another one, 0 for all other items.</summary>
    public int HalidomExperience;
    public string ShowName = "";

    private Type type = Type.T_Unknown;
    private int id = -1;

    public Item()
    {
    }

    public Item(Type itemType, int itemID, int itemNum, int itemIndex, int star, int enchantLevel, int refiningLevel,
        int experience, int combineNeedNum, bool canCombine)
    {
        type = itemType;
        id = itemID;
        Num = itemNum;
        Index = itemIndex;
        Star = star;
        EnchantLevel = enchantLevel;
        RefiningLevel = refiningLevel;
        Experience = experience;
        CombineNeedNum = combineNeedNum;
        CanCombine = canCombine;
        FindTemplate();
        Attributes = new(Template.Attributes);
    }

    /// <summary>The item's row; an empty one with the id -1 where the tables do not know the item.</summary>
    public ItemTemplate Template { get; private set; } = ItemTemplateSet.Instance.getItemTemplate(Type.T_Unknown, -1);

    /// <summary>What the server said it is, which the tables may not know.</summary>
    public (Type Type, int ID) Told => (type, id);
    public Type ItemType => Template.ItemType;
    public int ID => Template.ID;
    public string Name => Template.Name;

    /// <summary>Nobody has worked on this piece: it can be used up for another one.</summary>
    public bool IsUntouched => this is { EnchantLevel: <= 1, RefiningLevel: <= 0, Star: <= 0, Experience: <= 0 };

    public int Quality => Template.Quality;
    public int LevelLimitation => Template.LevelLimitation;
    public int Level => Template.Level;
    public int MaxNum => Template.MaxNum;
    public IReadOnlyList<int> Skills => Template.Skills;
    public int SellPrice => Template.SellPrice;
    public string IconUrl => Template.IconUrl;
    public string IconName => Template.IconName;
    public string Description => Template.Description;

    public static string getItemTypeString(Type itemType) => itemType switch
    {
        Type.T_MainWeapon => "Cell Enhancer",
        Type.T_SubWeapon => "Jewelry",
        Type.T_Armor => "Clothes",
        Type.T_Shoe => "Shoes",
        Type.T_Halidom => "Vemt Cell",
        Type.T_Fragment => "Debris",
        _ => "Item",
    };

    public static int GetMaxUpgradeStarLevelByQuality(int quality) => quality is >= 2 and <= 4 ? quality + 2 : 3;

    public void Sync(Wire w)
    {
        w.Int32(ref Index);
        w.Enum32(ref type);
        w.Int32(ref id);
        w.Int32(ref Num);
        w.Int32(ref Star);
        w.Int32(ref EnchantLevel);
        w.Int32(ref RefiningLevel);
        w.Int32(ref Experience);
        w.Int32(ref CombineNeedNum);
        w.Bool(ref CanCombine);
        w.buildAttributes(Attributes, w.Count8(Attributes));
        if (w.Reading)
            FindTemplate();
    }

    /// <summary>Call it after a change of the item's levels.</summary>
    public void updateHalidomExperience()
    {
        HalidomExperience = 0;
        if (ItemType != Type.T_Halidom)
            return;
        var fixedWorth = HalidomSystem.EnchantExtraExp.Instance.getParam(ID);
        HalidomExperience = fixedWorth > 0
            ? fixedWorth
            : HalidomSystem.EnchantExp.Instance.getWorthExperience(Quality, EnchantLevel);
    }

    /// <summary>The order by kind.</summary>
    public int CompareTo(Item? other) => ((int)ItemType).CompareTo((int?)other?.ItemType ?? int.MinValue);

    public override string ToString() => $"{ShowName} x{Num}";

    private void FindTemplate()
    {
        Template = ItemTemplateSet.Instance.getItemTemplate(type, id);
        NumOwned = Num;
        ShowName = Template.Name;
        updateHalidomExperience();
    }
}

using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>
/// The level of the player's seal album, and the bonuses that it gives to every owned unit: normal stats in ten-thousandths of the base
/// stat, critical stats as flat hundredths of a per cent.
/// </summary>
public sealed class CollectionBookDTO : Record
{
    public long Id { get; set; }
    public long PlayerId { get; set; }
    public int Level { get; set; }
    public int Hp { get; set; }
    public int Mp { get; set; }
    public int Intellect { get; set; }
    public int Agility { get; set; }
    public int Offense { get; set; }
    public int DefenseRatio { get; set; }
    public int CriticalRatio { get; set; }
    public int CriticalDamageRatio { get; set; }
    public List<PassiveStatusDTO> PassiveStatuses { get; set; } = [];
    public string CollectionLevelCode { get; set; } = "";

    public IReadOnlyList<CollectionLevelMaster> LevelMasters { get; private set; } = [];

    public IReadOnlyList<CollectionLevelRewardItemMaster> LevelRewardItemMasters { get; private set; } = [];

    public CollectionLevelMaster? NowLevelMaster => LevelMasters.FirstOrDefault(master => master.Level == Level);
    public CollectionLevelMaster? NowLevelMasterByLevelCode => LevelMasters.FirstOrDefault(master => master.Code == CollectionLevelCode);
    public CollectionLevelMaster? NextLevelMaster => LevelMasters.FirstOrDefault(master => master.Level == Level + 1);

    /// <summary>Creates an album without bonuses, for units that are only displayed.</summary>
    public static CollectionBookDTO ForDummy() => new();

    public void SetUpdate(CollectionBookDTO collectionBookDTO)
    {
        Id = collectionBookDTO.Id;
        PlayerId = collectionBookDTO.PlayerId;
        Level = collectionBookDTO.Level;
        Hp = collectionBookDTO.Hp;
        Mp = collectionBookDTO.Mp;
        Intellect = collectionBookDTO.Intellect;
        Agility = collectionBookDTO.Agility;
        Offense = collectionBookDTO.Offense;
        DefenseRatio = collectionBookDTO.DefenseRatio;
        CriticalRatio = collectionBookDTO.CriticalRatio;
        CriticalDamageRatio = collectionBookDTO.CriticalDamageRatio;
        PassiveStatuses = collectionBookDTO.PassiveStatuses;
        CollectionLevelCode = collectionBookDTO.CollectionLevelCode;
    }

    public void SetMaster(
        IReadOnlyList<CollectionLevelMaster> levelMasters,
        IReadOnlyList<CollectionLevelRewardItemMaster> levelRewardItemMasters
    )
    {
        LevelMasters = levelMasters;
        LevelRewardItemMasters = levelRewardItemMasters;
    }
}

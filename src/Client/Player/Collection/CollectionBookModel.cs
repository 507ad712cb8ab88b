using Tarvo.Data.Json;
using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>The player's seal album, whose level gives every unit a bonus.</summary>
public sealed partial class CollectionBookModel : BaseModel
{
    [Inject]
    readonly CollectionMastersModel _collectionMastersModel;

    [Inject]
    readonly UnitModel _unitModel;

    /// <summary>The same object for the whole run, so anyone who holds it sees each change.</summary>
    public CollectionBookDTO Collection { get; } = new();

    /// <param name="isLogin">Whether this is a login, when the master tables may not be loaded yet.</param>
    public void UpdateData(CollectionBookDTO dto, bool isLogin)
    {
        Collection.SetUpdate(dto);
        if (!isLogin)
            SetLevelMasters();
    }

    /// <summary>Applies the album from a response, if it has one, and updates the units' bonuses.</summary>
    public void UpdateWithUnits(CollectionBookDTO? dto)
    {
        if (dto is null or { Id: 0 })
            return;
        var before = RecordJson.Write(Collection);
        UpdateData(dto, false);
        if (RecordJson.Write(Collection) != before)
            _unitModel.UpdateCollectionBookStatusesForAllUnits();
    }

    void SetLevelMasters() => Collection.SetMaster(_collectionMastersModel.LevelMasters, _collectionMastersModel.LevelRewardItemMasters);
}

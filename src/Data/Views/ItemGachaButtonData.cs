using Tarvo.Data.DTO;
using Tarvo.Data.Master;

namespace Tarvo.Data.Shared;

/// <summary>One draw button of an item gacha.</summary>
public sealed record ItemGachaButtonData(
    GachaButtonMaster Master,
    ItemDTO? ItemDTO,
    string RemainText,
    int ItemAmount,
    int PickCount,
    bool IsLimit
);

/*
 * Fixes the exact JSON of a filter setting. Settings already kept on a device are read by these
 * keys and numbers, so renaming a property or renumbering an enum would show here.
 */
using Mirel.MVRP;
using Tarvo.Data;
using Tarvo.Data.Enum.Scene;
using Tarvo.Data.Json;

namespace Tarvo.Client.Tests.Shared;

public sealed class FilterSortSettingTests
{
    [Fact]
    public void A_setting_keeps_its_keys_on_the_device()
    {
        var setting = new FilterSortSetting(
            FilterSortEnum.FILTER_TARGET_CATEGORY.SealReinforce,
            SceneCodes.SealList,
            FilterSortEnum.SORT_KIND.Level,
            true
        );
        setting.SelectedFilters.Add(new(FilterSortEnum.FILTER_KIND.Rarity, "3"));

        var json = RecordJson.Write(setting);

        Assert.Equal(
            """{"category":1,"sceneCode":7,"selectedFilters":[{"kind":201,"element":"3"}],"sortKind":7,"orderByDescending":true,"searchWord":""}""",
            json
        );
        // Compares text instead of objects, so the filters inside the list count as well.
        Assert.Equal(json, RecordJson.Write(RecordJson.Read<FilterSortSetting>(json)));
    }
}

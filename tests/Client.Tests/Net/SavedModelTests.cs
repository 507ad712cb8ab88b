/*
 * Runs games one after another on the same temporary folder and checks what the next one finds
 * there, with damage done in between in some tests. Most models have a file of their own, named by
 * a hash, while the login lives in the preferences under such a hash. Storage is static and stands
 * for the game or folder opened last, so the helpers that compute these names need a started game.
 * The later tests follow the lists' filters and the badges within a single run.
 */
using Mirel.Engine;
using Mirel.MVRP;
using R3;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Scene;
using Tarvo.Data.Enum.Share;
using Tarvo.Model;

namespace Tarvo.Client.Tests.Net;

/// <summary>The files on the device after a run, a crash or damage.</summary>
public sealed class SavedModelTests : IDisposable
{
    readonly string _device = Directory.CreateTempSubdirectory("tarvo-device-").FullName;

    public void Dispose() => Directory.Delete(_device, recursive: true);

    /// <summary>
    /// The shared folder makes two games in a row the same device; the empty address means that no
    /// server is involved.
    /// </summary>
    TestGame Start() => new("", _device);

    /// <summary>
    /// Load has to return true on a new device too, where there is no document yet; false is kept
    /// for documents that can't be read.
    /// </summary>
    static T Loaded<T>(TestGame game)
        where T : SavableModel
    {
        var model = game.Get<T>();
        Assert.True(model.Load());
        return model;
    }

    /// <summary>
    /// The name is the SHA-256 of the model's full type name and the installation's random value.
    /// Single throws if the model hasn't been saved, so change it before asking.
    /// </summary>
    string DocumentOf<T>() =>
        Directory.GetFiles(_device).Single(f => Path.GetFileName(f) == CryptoLib.Sha256($"Tarvo.Model.{typeof(T).Name}@{Random()}"));

    /// <summary>
    /// RandomKey is the name of the preference, not the value: the value differs from one
    /// installation to the next.
    /// </summary>
    static string Random() => Storage.Preferences.GetString(new ClientSettings().Own.Saves.RandomKey);

    [Fact]
    public void Everything_survives_a_restart()
    {
        string uuid;
        using (var game = Start())
        {
            uuid = Loaded<LoginIdModel>(game).UUID;
            game.Get<LoginIdModel>().SetupUUID(uuid);
            Loaded<AutoBattleSettingSaveModel>(game).AddTowerCode("塔1");
            Loaded<PlayerConfigModel>(game).SetBirthday(1990, 5);
            Loaded<TipsOpenSaveModel>(game).AddTipsKind(TipsEnum.TIPS_KIND.Event);
            Loaded<EventOpenSaveModel>(game).SaveLastOpenQuestGroupCode("E1", "G1");
            // A second code for the same event replaces the first, so "G2" is expected after the
            // restart.
            game.Get<EventOpenSaveModel>().SaveLastOpenQuestGroupCode("E1", "G2");
            var system = Loaded<SystemConfigModel>(game);
            system.SetBgmVolume(12);
            // The system settings need this explicit Save, whereas the models above write
            // themselves with each change.
            system.Save();
            // The volume is a percentage and the mixer works in decibels: 20 × log10(12 / 100) is
            // about -18.4.
            Assert.Equal(-18.4f, AudioMixer.Main.Bgm.Decibels, .1f);
        }

        using var next = Start();
        Assert.Equal(uuid, Loaded<LoginIdModel>(next).UUID);
        Assert.True(Loaded<AutoBattleSettingSaveModel>(next).IsTowerContains("塔1"));
        // Only year and month are entered, so the birthday is kept as the first day of the month.
        Assert.Equal(new DateTime(1990, 5, 1), Loaded<PlayerConfigModel>(next).Birthday);
        Assert.True(Loaded<TipsOpenSaveModel>(next).IsTipsContains(TipsEnum.TIPS_KIND.Event));
        Assert.Equal("G2", Loaded<EventOpenSaveModel>(next).GetLastOpenQuestGroupCode("E1"));
        Assert.Equal(12, Loaded<SystemConfigModel>(next).SystemConfig.BgmVolume);
        // The UUID must not be readable in any file of the device, the preferences included.
        Assert.DoesNotContain(Directory.GetFiles(_device), f => File.ReadAllText(f).Contains(uuid));
    }

    /// <summary>
    /// Three stages of damage: text that can't be decoded, valid Base64 with just three bytes in
    /// it, and a file without content.
    /// </summary>
    [Theory]
    [InlineData("no Base64!")]
    [InlineData("QUJD")]
    [InlineData("")]
    public void An_unreadable_document_is_moved_aside_and_reported(string damage)
    {
        string file;
        using (var game = Start())
        {
            Loaded<TowerOpenSaveModel>(game).AddTowerCode("T1");
            // Looked up while the game is open, because the name depends on the random value in
            // its preferences.
            file = DocumentOf<TowerOpenSaveModel>();
        }
        File.WriteAllText(file, damage);

        using var next = Start();
        Assert.False(next.Get<TowerOpenSaveModel>().Load());
        // After a failed load the model is empty but usable, and the damaged text lies unchanged
        // beside its old place.
        Assert.False(next.Get<TowerOpenSaveModel>().IsEventContains("T1"));
        Assert.Equal(damage, File.ReadAllText(file + ".damaged"));
        Assert.Contains(next.LinesOf(LogLevel.Error), l => l.Contains(nameof(TowerOpenSaveModel)));
        // The damaged document is out of the way, so a second load finds none and succeeds as on a
        // new device.
        Assert.True(next.Get<TowerOpenSaveModel>().Load());
    }

    /// <summary>The credential is the account: somebody may still repair a damaged document by hand.</summary>
    [Fact]
    public void A_damaged_login_is_never_lost()
    {
        string key;
        using (var game = Start())
        {
            Loaded<LoginIdModel>(game).SetupUUID("11111111-2222-4333-8444-555555555555");
            key = CryptoLib.Sha256($"Tarvo.Model.LoginIdModel@{Random()}");
            // The question mark makes the value unreadable as a whole but leaves the rest intact,
            // so that it can be recovered below.
            Storage.Preferences.SetString(key, "?" + Storage.Preferences.GetString(key));
            Storage.Preferences.Flush();
        }
        // Removes the older copy of the preferences, so that the next game has nothing but the
        // damaged one to go by.
        File.Delete(Path.Combine(_device, "preferences.old.json"));

        using var next = Start();
        Assert.False(next.Get<LoginIdModel>().Load());
        var aside = Storage.Preferences.GetString(key + ".damaged");
        // Cutting off the added character makes the value decipherable again, which shows that it
        // was set aside complete.
        Assert.Contains("11111111-2222", SaveCipher.Decrypt(aside[1..], Random(), new ClientSettings().Own.Saves));
    }

    [Fact]
    public void Another_installations_document_does_not_open()
    {
        string foreign;
        using (var other = new TestGame(""))
        {
            Loaded<AutoFormationSaveModel>(other).SetExtraOrganize(true);
            // Documents are named by a SHA-256 in hex, which has 64 characters; that tells the
            // document from the preferences.
            foreign = File.ReadAllText(Directory.GetFiles(other.Folder).Single(f => Path.GetFileName(f).Length == 64));
        }
        using var game = Start();
        // Saving creates the document that is then overwritten. It says false and the foreign one
        // true, so a foreign document that was accepted would show in the last check.
        Loaded<AutoFormationSaveModel>(game).SetExtraOrganize(false);
        File.WriteAllText(DocumentOf<AutoFormationSaveModel>(), foreign);

        Assert.False(game.Get<AutoFormationSaveModel>().Load());
        Assert.False(game.Get<AutoFormationSaveModel>().IsExtraOrganize());
    }

    /// <summary>Whenever the machine stops, either the old or the new document is complete.</summary>
    [Fact]
    public void A_crash_while_saving_leaves_the_old_document()
    {
        using var game = Start();
        Loaded<TowerOpenSaveModel>(game).AddTowerCode("T1");
        Loaded<LoginIdModel>(game).SetupUUID("old");
        // From here on each write leaves half a text behind and throws, as on a full disk. The
        // running models keep their state and write to this folder.
        Storage.Open(new FullDisk(_device));

        game.Get<TowerOpenSaveModel>().AddTowerCode("T2");
        // The change holds in memory although it couldn't be saved, and no exception reaches the
        // caller. SetupUUID returns false instead, because a login that isn't stored must not pass
        // for one that is.
        Assert.True(game.Get<TowerOpenSaveModel>().IsEventContains("T2"));
        Assert.False(game.Get<LoginIdModel>().SetupUUID("new"));

        // Opens the same folder with working storage, so it sees just what the failed writes have
        // left.
        using var next = Start();
        Assert.True(Loaded<TowerOpenSaveModel>(next).IsEventContains("T1"));
        Assert.Equal("old", Loaded<LoginIdModel>(next).UUID);
    }

    [Fact]
    public void Lists_go_back_to_the_filter_of_the_screen_below()
    {
        using var game = Start();
        var filters = Loaded<FilterSortModel>(game);
        const FilterSortEnum.FILTER_TARGET_CATEGORY units = FilterSortEnum.FILTER_TARGET_CATEGORY.UnitList;

        filters.SetFilterSetting(units, SceneCodes.UnitList);
        // HP is saved and Cost isn't, so the checks below can tell a return to the last saved
        // state from a return to the last chosen one.
        filters.SetSortKind(FilterSortEnum.SORT_KIND.HP);
        filters.SaveFilter();
        filters.SetSortKind(FilterSortEnum.SORT_KIND.Cost);
        // The same list on another screen starts from its default, Star. EndScene drops that
        // setting and brings back the one below, with Cost.
        filters.SetFilterSetting(units, SceneCodes.Battle);
        Assert.Equal(FilterSortEnum.SORT_KIND.Star, filters.CurrentFilterSortSetting!.SortKind);
        filters.EndScene();
        Assert.Equal(FilterSortEnum.SORT_KIND.Cost, filters.CurrentFilterSortSetting!.SortKind);

        // Selecting the new list has saved everything, so a reset goes back no further than that.
        filters.SetSortKind(FilterSortEnum.SORT_KIND.Agility);
        filters.ResetFilter();
        Assert.Equal(FilterSortEnum.SORT_KIND.Cost, filters.CurrentFilterSortSetting!.SortKind);

        // A temporary order stores the present one first, and SetCachedSortSetting brings that
        // back: Cost, then Number, then Cost.
        filters.SetAndSaveTempSortSetting(FilterSortEnum.SORT_KIND.Number);
        filters.SetCachedSortSetting();
        Assert.Equal(FilterSortEnum.SORT_KIND.Cost, filters.CurrentFilterSortSetting!.SortKind);

        // Ends the last screen, after which no setting is current.
        filters.EndScene();
        Assert.Null(filters.CurrentFilterSortSetting);
    }

    [Fact]
    public void The_album_keeps_its_order_after_its_extra_pages_and_another_list()
    {
        using var game = Start();
        var filters = Loaded<FilterSortModel>(game);
        OpenAlbum();
        filters.SetSortKind(FilterSortEnum.SORT_KIND.Rarity);
        Choose(FilterSortEnum.FILTER_KIND.Volume);
        // Sets a temporary order, as the extra pages do, and isn't undone before the other list is
        // opened. The stored Rarity must therefore outlive the switch of lists.
        filters.SetAndSaveTempSortSetting(FilterSortEnum.SORT_KIND.Number);

        filters.SetFilterSetting(FilterSortEnum.FILTER_TARGET_CATEGORY.UnitList, SceneCodes.UnitList);
        filters.SetSortKind(FilterSortEnum.SORT_KIND.HP);
        Choose(FilterSortEnum.FILTER_KIND.Lineage);

        OpenAlbum();
        // Restores the order that was stored for the album. Neither HP nor the Lineage filter of
        // the other list may turn up in it.
        filters.SetCachedSortSetting();
        var album = filters.CurrentFilterSortSetting!;
        Assert.Equal(FilterSortEnum.SORT_KIND.Rarity, album.SortKind);
        Assert.Equal(FilterSortEnum.FILTER_KIND.Volume, Assert.Single(album.SelectedFilters).Kind);

        void OpenAlbum() => filters.SetFilterSetting(FilterSortEnum.FILTER_TARGET_CATEGORY.SealPictorialBook, SceneCodes.SealPictorialBook);

        void Choose(FilterSortEnum.FILTER_KIND kind) => filters.SetFilter(kind, true, new(kind, "1"), "1", 0);
    }

    [Fact]
    public void A_moved_account_has_its_lists_sorted_as_on_any_new_device()
    {
        using var game = Start();
        var filters = Loaded<FilterSortModel>(game);
        var first = Sorts();
        // Makes sure that the lists don't all share one default, or the comparison below would
        // prove less.
        Assert.Contains(FilterSortEnum.SORT_KIND.ThreeDeadLock, first);
        // Sorts leaves the list selected last as the current one, so this changes and saves the
        // order of the unit list.
        filters.SetSortKind(FilterSortEnum.SORT_KIND.HP);
        filters.SaveFilter();

        filters.InitializeFilter();

        Assert.Equal(first, Sorts());

        FilterSortEnum.SORT_KIND[] Sorts() =>
            [
                Sort(FilterSortEnum.FILTER_TARGET_CATEGORY.SealPictorialBook, SceneCodes.SealPictorialBook),
                Sort(FilterSortEnum.FILTER_TARGET_CATEGORY.SealReinforce, SceneCodes.SealList),
                Sort(FilterSortEnum.FILTER_TARGET_CATEGORY.UnitList, SceneCodes.UnitList),
            ];

        FilterSortEnum.SORT_KIND Sort(FilterSortEnum.FILTER_TARGET_CATEGORY list, SceneCodes screen)
        {
            filters.SetFilterSetting(list, screen);
            return filters.CurrentFilterSortSetting!.SortKind;
        }
    }

    [Fact]
    public void A_filter_can_be_cancelled_before_any_was_saved()
    {
        using var game = Start();
        var filters = Loaded<FilterSortModel>(game);
        filters.SetFilterSetting(FilterSortEnum.FILTER_TARGET_CATEGORY.UnitList, SceneCodes.UnitList);
        filters.SetSortKind(FilterSortEnum.SORT_KIND.HP);
        // Nothing has been saved by the player, so the reset returns to the default, Star. After
        // SaveFilter the same call returns to the saved Cost.
        filters.ResetFilter();
        Assert.Equal(FilterSortEnum.SORT_KIND.Star, filters.CurrentFilterSortSetting!.SortKind);

        filters.SetSortKind(FilterSortEnum.SORT_KIND.Cost);
        filters.SaveFilter();
        filters.ResetFilter();
        Assert.Equal(FilterSortEnum.SORT_KIND.Cost, filters.CurrentFilterSortSetting!.SortKind);
    }

    [Fact]
    public void A_cancelled_filter_keeps_the_bars_order_and_search_word()
    {
        using var game = Start();
        var filters = Loaded<FilterSortModel>(game);
        filters.SetFilterSetting(FilterSortEnum.FILTER_TARGET_CATEGORY.SealReinforce, SceneCodes.SealList);
        // Order and search word are set on the bar before BeginChanges, so cancelling the changes
        // that follow must not touch them.
        filters.CurrentFilterSortSetting!.OrderByDescending = false;
        filters.SearchWord = "星";
        filters.BeginChanges(isProfile: false);
        filters.ClearFilter();
        Switch("1", 0, isOn: true);
        Switch("2", 1, isOn: true);
        // Switching a filter off takes away just that element, so "1" is still selected.
        Switch("2", 1, isOn: false);
        Assert.Equal("1", Assert.Single(filters.CurrentFilterSortSetting.SelectedFilters).Element);
        filters.SetSortKind(FilterSortEnum.SORT_KIND.Level);

        // Undoes what came after BeginChanges: the filter "1" goes and Level turns back into
        // Number, while the ascending order and the search word stay.
        filters.ResetFilter();
        Assert.True(
            filters.CurrentFilterSortSetting
                is { SelectedFilters: [], SortKind: FilterSortEnum.SORT_KIND.Number, OrderByDescending: false, SearchWord: "星" }
        );

        void Switch(string volume, int index, bool isOn) =>
            filters.SetFilter(FilterSortEnum.FILTER_KIND.Volume, isOn, new(FilterSortEnum.FILTER_KIND.Volume, volume), volume, index);
    }

    [Fact]
    public void Badges_forget_what_is_no_longer_offered()
    {
        using var game = Start();
        var badges = Loaded<BadgesSaveModel>(game);
        var counts = new List<int>();
        // The subscription delivers the present count, 0, at once, which is why the expected list
        // begins with it.
        using var _ = badges.GachaInventoryCountObservable.Subscribe(counts.Add);
        badges.AddGachaCode("G1");
        badges.AddGachaCode("G2");
        badges.AddGachaCode("G2");

        // Of the seen codes G1 and G2 only G2 is still offered, so the count falls to 1. G3 is
        // offered but hasn't been added, so it doesn't count. The second G2 above raised no new
        // value either.
        badges.ControlOnLogin(["G2", "G3"], [], [new HomeBackgroundDTO { HomeBackgroundCode = "HB1" }]);

        Assert.Equal([0, 1, 2, 1], counts);
        Assert.Equal(["HB1"], badges.HomeBackgroundCodes);
        // At 3:59 in the night the previous day still counts, so 2 March is stored as 20310301.
        badges.SetLastDate(new DateTime(2031, 3, 2, 3, 59, 0));
        Assert.Equal("20310301", badges.LastTrainingDate);
    }
}

/*
 * Checks unit icons in a recycling list, the marks for a seal's limit breaks, and a seal icon
 * whose background can't be loaded. Unit and Seal build the smallest data that the icons need. The
 * list test puts Opened in place of the unit's detail screen, and the last test puts a loader of
 * its own in front of the current one.
 */
using Mirel.Engine;
using R3;
using Tarvo.Core;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Presenter;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Client.Tests.Widgets;

public sealed class UnitAndSealIconTests : WidgetTest
{
    /// <summary>
    /// Id, code and asset name all come from the number, so a test can tell by the Id which unit
    /// was tapped.
    /// </summary>
    static UnitDTO Unit(int number)
    {
        var unit = new UnitDTO { Id = number };
        unit.SetMaster(new UnitMaster { Code = $"unit_{number}", AssetName = $"{number}" }, [], new Dictionary<int, PerkRarityMaster>());
        return unit;
    }

    /// <summary>
    /// The 7 is the level, which the icon shows as "Lv.7". A ground names a background that has to
    /// be loaded.
    /// </summary>
    static SealDTO Seal(int limitBreaks, string ground = "") =>
        SealDTO.OtherPlayerData(
            new SealMaster
            {
                Code = "seal_1",
                AssetName = "0001",
                FrontBGName = ground,
            },
            7,
            limitBreaks
        );

    [Fact]
    public void In_a_list_a_tap_selects_and_holding_shows_more()
    {
        ScreenCatalog.Current.Replace(SharedDialogs.UnitDetail, ObjectTemplate.Of<Opened>());
        var list = Ui.RecyclingList().Sized(400, 600);
        Show(list);
        var chosen = new List<UnitDTO?>();
        // This sets up a cell, not a unit. Cells are used again for other units, so the handler
        // takes the unit from the tap instead of remembering one.
        list.Fill(ObjectTemplate.Of<UnitIconPresenter>(), cell =>
        {
            var icon = cell.Get<UnitIconPresenter>()!;
            icon.SetInfiniteScroll(list);
            icon.ClickIconObservableWithDisableFlag.Subscribe(tap => chosen.Add(tap.Unit));
        });
        list.UpdateItemData([.. Enumerable.Range(1, 20).Select(Unit)]);
        // The cells are laid out over the next frames and can't be tapped before.
        Game.Step(2);

        // Index 1 holds unit 2, since the units are numbered from 1.
        var second = list.ScrollItemObjects[1];
        Game.Tap(second);
        Assert.Equal([2], chosen.Select(unit => unit!.Id));
        Assert.Equal((1, 0), (list.SelectedIndex, Dialogs.GetDisplayDialogCount()));

        // Holding must last between .6 and .8 seconds to open the details: nothing is open after
        // the first run, and one dialog after the second.
        Press(second);
        Game.Run(.6);
        Assert.Equal(0, Dialogs.GetDisplayDialogCount());
        Game.Run(.2);
        Assert.Equal(1, Dialogs.GetDisplayDialogCount());
        Assert.Equal(2, Get<DetailDialogModel>().Unit!.Id);
    }

    /// <summary>
    /// Up to four limit breaks light one mark each. The fifth clears the marks and shows what goes
    /// beyond four, so 5 becomes "+1".
    /// </summary>
    [Theory]
    [InlineData(0, 0, "")]
    [InlineData(2, 2, "")]
    [InlineData(4, 4, "")]
    [InlineData(5, 0, "+1")]
    public void Limit_breaks_are_shown_as_four_marks_and_then_as_a_number(int count, int marks, string number)
    {
        var view = Make<LimitBreaks>().View;
        view.Initialize(Seal(count));
        var icons = view.Object.GetAllInChildren<Image>();
        // Counts only the images with the lit sprite, so unlit marks may stay in place.
        Assert.Equal(marks, icons.Count(icon => icon.Sprite == view.OnSprite));
        Assert.Equal(number, string.Concat(view.Object.GetAllInChildren<Label>().Select(label => label.Text)));
    }

    /// <summary>
    /// Make needs a component, so this one carries the bare view and hands it out for the test.
    /// </summary>
    sealed class LimitBreaks : Component
    {
        public SealIconLimitBreakView View { get; } = new();

        public LimitBreaks() => this.Put(View);
    }

    [Fact]
    public void A_seal_without_its_background_is_still_shown()
    {
        // The loader is replaced before the icon is made, so that the icon's request for its
        // background already goes through it.
        AddressableLoader.I = new WithoutGrounds(AddressableLoader.I);
        var icon = Make<SealIconPresenter>();
        icon.Initialize();
        icon.SetData(Seal(1, "ground_lost"), isDispLimitBreak: true, isDispLevel: true, isUseSelectButton: true);
        Game.Step(2);
        // The level and the front picture must appear even though the background never arrives.
        Assert.Contains("Lv.7", icon.Object.GetAllInChildren<Label>().Select(label => label.Text));
        Assert.Contains(icon.Object.GetAllInChildren<Image>(), image => image.Sprite?.Name == "seal_front_0001");
    }

    /// <summary>Loads everything but templates.</summary>
    sealed class WithoutGrounds(AddressableLoader.IAddressableLoader painted) : AddressableLoader.IAddressableLoader
    {
        /// <summary>
        /// A template comes back as a finished task with null, so the icon meets a missing asset,
        /// not an exception or an endless load. Sprites and the rest still come from the wrapped
        /// loader.
        /// </summary>
        public Task<AddressableLoader.IDisposableAsset<T>?> LoadAssetAsync<T>(string address, CancellationToken cancellationToken)
            where T : class =>
            typeof(T) == typeof(ObjectTemplate)
                ? Task.FromResult<AddressableLoader.IDisposableAsset<T>?>(null)
                : painted.LoadAssetAsync<T>(address, cancellationToken);

        public Task<List<string>> LoadLocationWithLabel(string label) => painted.LoadLocationWithLabel(label);

        public List<string> LoadedAssetReferenceCount() => painted.LoadedAssetReferenceCount();

        public Task<bool> ExistsAsset(string address, System.Type type, CancellationToken cancellationToken) =>
            painted.ExistsAsset(address, type, cancellationToken);

        public int GetReferenceCount(string address) => painted.GetReferenceCount(address);

        public void ClearAll(string ignoreSceneName) => painted.ClearAll(ignoreSceneName);
    }
}

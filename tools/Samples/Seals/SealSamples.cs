/*
 * Draws the seal screens: reinforcing, a closer look, places to find a seal, and the album, along
 * with a limit-break and a stamp dialog. Each screen is a nested component that does its work in
 * OnCreated: it stretches itself, calls Enter to load the sample player into the stage's shared
 * models, then reads seals back through Seal or Growing and hands them to a view. Enter has to
 * come first, because those helpers look only in the shared models.
 */
using Tarvo.Art;
using Tarvo.Model;
using Tarvo.Presenter;
using Tarvo.Server.Content;
using Tarvo.View;
using Tarvo.View.SealPictorialBook;
using static Tarvo.Kit.SamplePlayer;

namespace Tarvo.Shared;

sealed class SealSamples : ISampleSource
{
    public void AddSamples()
    {
        Samples.Add("seal-reinforce", static () => new Reinforce(3, 2));
        Samples.Add("seal-reinforce-max", static () => new Reinforce(7, 4));
        Samples.Add("seal-look-dialog", static () => new Look(isOwned: true));
        Samples.Add("seal-look-dialog-missing", static () => new Look(isOwned: false));
        Samples.Add("seal-album-places", static () => new Places());
        Samples.Add("seal-album", static () => new Album());
        // The data is passed as a function because Growing reads the running stage's SealModel,
        // which must already hold seal 3.
        DeskSample.AddDialog<LimitBreakConfirmDialogPresenter>("seal-limit-break", static () => new SealReinforceLimitBreakConfirmDialogData
            {
                TargetSeal = Growing(3, 2),
                LimitBreakCount = 1,
                PlayerMasterSealCount = 1_250,
            });
        var stamp = new StampDTO();
        stamp.SetMaster(new StampMaster { AssetName = "stamp_word_0001" });
        Samples.AddDialog("seal-stamp", ObjectTemplate.Of<RewardDialogPresenter>(), new SealReinforceRewardDialogData { Stamp = stamp });
    }

    /// <summary>
    /// The exclamation mark only quiets the compiler. A number that the player has no seal for
    /// fails where the result is used, so choose numbers that the veteran owns.
    /// </summary>
    static SealDTO Seal(int number) => Get<SealModel>().GetSealById(number)!;

    /// <summary>
    /// May be null; Reinforce passes the result on to its view as it is.
    /// </summary>
    static ItemDTO? Owned(string code) => SamplePlayer.Get<ItemModel>().GetItemByCode(code);

    /// <summary>
    /// Sets the level from the limit breaks: 2 gives level 6 and 4 gives level 10. SetMasters then
    /// runs again over the model, as its run in Enter came before these values.
    /// </summary>
    static SealDTO Growing(int number, int limitBreaks)
    {
        var seal = Seal(number);
        (seal.Level, seal.LimitBreakCount) = (2 + 2 * limitBreaks, limitBreaks);
        Get<SealModel>().SetMasters();
        return seal;
    }

    sealed class Album : Component
    {
        protected override void OnCreated()
        {
            Place.Stretch();
            Enter();
            this.Put(Ui.Desk(Palette.Coral));
            // The list view takes the tabs in its constructor, so they exist first and get their
            // names afterwards.
            var tabs = new SealCategoryTabsView();

            var book = new ObjectTemplate("Book", () => new SealListView(tabs).Object).Copy<SealListView>(this);
            book.Place.Stretch();
            // Zip pairs tabs and names by position, two top tabs and then two bottom ones, and
            // stops at the shorter side. A further tab without a name would be skipped silently.
            foreach (var (tab, name) in tabs.CreateTopTabs(2).Concat(tabs.CreateBottomTabs(2)).Zip(["通常", "エクストラ", "SP", "全て"]))
            {
                tab.Initialize(name);
                tab.SetIsOnWithoutNotify(name == "通常");
            }
            book.UpdateTurnCount(12, 24, isReset: true, Gone).Forget();
            // Numbers 1 to 23 make seven lines of three and a last line of two. CellOf leaves 7,
            // 14 and 21 as empty places, and gives 4, 8, 12, 16 and 20 a master but no owned seal.
            foreach (var (index, numbers) in Enumerable.Range(1, 23).Chunk(3).Index())
            {
                var line = book.CreateLineContent(new("Line", static () => Ui.Row().Gap(18).Aligned(LayoutAlign.MiddleLeft)), index);
                foreach (var number in numbers)
                    ObjectTemplate.Of<SealView>().Copy<SealView>(line).Initialize(CellOf(number), isBackSide: false, Gone).Forget();
            }
        }

        /// <summary>Seals that the player has, seals that are missing, and places that are still to be filled.</summary>
        static Model.SealPictorialBook.SealCell CellOf(int number) =>
            number % 7 == 0 ? new(new(), null, null) : new(null, Seal(number).SealMaster!, number % 4 == 0 ? null : Seal(number));
    }

    sealed class Reinforce(int number, int limitBreaks) : Component
    {
        protected override void OnCreated()
        {
            Place.Stretch();
            Enter();
            var seal = Growing(number, limitBreaks);
            var icon = new SealIconPresenter();
            var panel = Ui.Panel(null);
            // The panel has equal margins on a 1920 by 1080 area: 526 on the left and right, 82
            // above and below.
            this.Put(Ui.Desk(), panel.Spot(526, 82, 868, 916));
            var view = new ObjectTemplate("View", () => new SealReinforceView(icon).Object).Copy<SealReinforceView>(panel);
            view.Spot(32, 32, SealReinforceView.Width, SealReinforceView.Height);
            // The icon was handed to the view's constructor and is set up only now, when the view
            // is in the panel.
            icon.Initialize(isShowDetailDialog: false);
            icon.SetData(seal, false, false, true);
            view.Initialize(seal, Owned(Codes.PieceOf(seal.SealCode)), Owned(Codes.SealCoin));
        }
    }

    sealed class Places : Component
    {
        protected override void OnCreated()
        {
            Place.Stretch();
            Enter();
            this.Put(Ui.Desk(Palette.Coral), Ui.Shade().Placed(p => p.Stretch()));
            var view = ObjectTemplate.Of<ReverseLookupForPictorialBookDialogView>().Copy<ReverseLookupForPictorialBookDialogView>(this);
            // The seal is set before Places is initialized, since that call is given no seal of
            // its own.
            view.SetSeal(Seal(6).SealMaster, isOwned: true);
            view.Places.Initialize();
        }
    }

    sealed class Look(bool isOwned) : Component
    {
        protected override void OnCreated()
        {
            Place.Stretch();
            Enter();
            this.Put(Ui.Desk(), Ui.Shade().Placed(p => p.Stretch()));
            // Both numbers must be seals the player has, because the master is read from the
            // player's copy. For the missing case only the first argument becomes null; the master
            // is still passed.
            var seal = Seal(isOwned ? 6 : 7);
            ObjectTemplate
                .Of<SealLookDialogView>()
                .Copy<SealLookDialogView>(this)
                .Initialize(isOwned ? seal : null, seal.SealMaster, isOwned);
        }
    }
}

using Mirel.Engine;
using Mirel.MVRP.Model;
using Tarvo.Art;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Data.Shared;
using Tarvo.Kit;
using Tarvo.Model;
using Tarvo.Presenter;
using Tarvo.View.Shared;
using Content = Tarvo.Data.Master.EventContentsMaster.KIND;
using EventKind = Tarvo.Data.Master.EventMaster.EVENT_TYPE;

namespace Tarvo.Shared;

/// <summary>An event of each kind with every sign, long names and large numbers, and the dialogs that its map opens.</summary>
sealed class EventMapSamples : ISampleSource
{
    public void AddSamples()
    {
        Samples.Add("event-map", static () => new Sample(EventKind.layerMap));
        Samples.Add("event-map-chapters", static () => new Sample(EventKind.layerMap) { IsListOpen = true });
        Samples.Add("event-map-adventure", static () => new Sample(EventKind.adventure));
        Samples.Add("event-map-scenario", static () => new Sample(EventKind.scenario));
        Samples.Add("event-liberation", static () =>
            new Sample(EventKind.adventure) { Dialog = static m => m.StageLiberationConfirmDialogModel }
        );
        Samples.Add("event-buff-list", static () =>
            new Sample(EventKind.adventure) { Dialog = static m => m.AdventureBuffListDialogModel }
        );
        Samples.Add("item-gacha", static () =>
        {
            var dialog = new ItemGachaDialogView();
            dialog.With(new Lots(dialog));
            return dialog;
        });
    }

    sealed class Lots(ItemGachaDialogView dialog) : Component
    {
        protected override void OnStarted()
        {
            var coins = new ItemDTO(Example.ItemMaster(1, ItemMaster.ITEM_KIND.EventCoin)) { Quantity = 12_480 };
            dialog.Initialize(
                new()
                {
                    Name = "灯台守のとても長い名前の福引き",
                    AssetName = "home_bg_0001",
                    EndAtText = "2031/12/28 04:00:00",
                }
            );
            dialog.CreateGachaButtons([
                new ItemGachaButtonData(new() { AssetName = "gacha_button_1" }, coins, "12", 0, 1, false),
                new ItemGachaButtonData(new() { AssetName = "gacha_button_10" }, coins, "0", 1200, 1, true),
            ]);
        }
    }

    sealed class Sample(EventKind kind) : Component
    {
        const string Event = "event_0001";

        [Inject]
        readonly EventMapModels _models;

        [Inject]
        readonly PlayerDataModel _playerDataModel;

        [Inject]
        readonly ContentsPointModel _contentsPointModel;

        [Inject]
        readonly Model.Master.ContentsRankingMasterModel _rankingMasterModel;

        DialogManager _dialogManager = null!;

        public bool IsListOpen { get; init; }
        public Func<EventMapModels, DialogModel>? Dialog { get; init; }

        [Inject]
        public void Setup(DialogManager dialogManager) => _dialogManager = dialogManager;

        protected override void OnCreated()
        {
            Place.Stretch();
            SetQuests();
            SetEvent();
            SetPlayer();
            _models.EventMapSceneModel.SetEventSceneData(_models.EventMasterModel.GetEventMaster(Event), isRefresh: true);
            _models.MainQuestSceneModel.SetMaster(
                _models.QuestMasterModel.GetQuestGroupMaster("G1"),
                isEventMap: true,
                openQuestGroup: false
            );
            var group = _models.ShownGroup;
            var host = new ArtSubject(39, Element.Yellow, default) { Land = "market lanterns" };
            var map = new ObjectTemplate("Map", () =>
                EventMapLayout.Make(Event, group?.Code ?? "", host)
            ).Copy<Presenter.EventMap.MapPresenter>(this);
            ShareHeaderPresenter.Template.Copy(this);
            _models.SharedSceneModel.ShowHeader(true, group?.Title ?? "イベント");
            Show(map, group).Forget();
        }

        async Task Show(Presenter.EventMap.MapPresenter map, QuestGroupMaster? group)
        {
            await Wait.Frames(3, Gone);
            map.SetModels(_models);
            map.Initialize(group, null);
            if (IsListOpen)
                await map.TransitionMenu!.Get<View.EventMap.EventMapTransitionView>()!.SlideOpen(true, isSeMute: true);
            if (Dialog is not null)
                await _dialogManager.Show(Dialog(_models));
        }

        void SetPlayer()
        {
            _playerDataModel.SetDataAtLogin(new PlayerDTO { Level = 142, Stamina = 1248 }, new() { Free = 1_248_000, Paid = 0 });
            _models.ItemModel.SetItemsAtLogin([new() { ItemCode = "item_0001", Quantity = 124_800 }]);
            _models.ItemModel.SetMasters();
            _models.QuestModel.SetQuestsAtLogin([new() { QuestCode = "Q1", TotalClearCount = 1 }, new() { QuestCode = "Q2" }]);
            _contentsPointModel.SetContentsPoints([new() { ContentsPointCode = "P", Value = 1_248_000 }], reset: true);
            _models.QuestRevisedStatusModel.SetAtLogin([
                new()
                {
                    QuestRevisedStatusCode = "B",
                    Hp = 12_450,
                    CriticalDamageRatio = 12_450,
                    Bp = 125,
                },
            ]);
            _models.AdventureBuffListDialogModel.SetQuestRevisedCode("B");
        }

        void SetQuests()
        {
            _models.ItemMasterModel.MastersSetup<ItemMaster>([
                Example.ItemMaster(1, ItemMaster.ITEM_KIND.EventCoin),
                Example.ItemMaster(2, ItemMaster.ITEM_KIND.FreeGem),
            ]);
            _models.QuestMasterModel.MastersSetup<QuestCategoryMaster>([new() { Code = "C" }]);
            _models.QuestMasterModel.MastersSetup<QuestGroupMaster>([
                .. Enumerable
                    .Range(1, 5)
                    .Select(static number => new QuestGroupMaster
                    {
                        Code = $"G{number}",
                        CategoryCode = "C",
                        SortOrder = number,
                        Title = "灯台守のとても長い名前の横丁",
                        AssetName = $"chapter_{number:D4}",
                        ReleaseQuestCode = number > 2 ? "Q6" : "",
                    }),
            ]);
            _models.QuestMasterModel.MastersSetup<QuestMaster>([
                .. Enumerable
                    .Range(1, 6)
                    .Select(static number => new QuestMaster
                    {
                        Code = $"Q{number}",
                        QuestGroupCode = "G1",
                        SortOrder = number,
                        MapDisplayName = $"12-{number}",
                        MapObjectName = $"Q{number}",
                        ReleaseQuestCode = number > 1 ? $"Q{number - 1}" : "",
                    }),
            ]);
        }

        void SetEvent()
        {
            var masters = _models.EventMasterModel;
            masters.MastersSetup<EventMaster>([
                new()
                {
                    Code = Event,
                    AssetName = Event,
                    Kind = kind,
                },
            ]);
            masters.MastersSetup<EventSectionMaster>([
                new()
                {
                    Code = "S",
                    EventCode = Event,
                    EndAt = "2099/12/28 04:00:00",
                },
            ]);
            masters.MastersSetup<EventContentsMaster>([
                Row(kind == EventKind.scenario ? Content.Default : Content.QuestCategory, "C", ""),
                Row(Content.ContentsPoint, "P", "これまでに集めた木札"),
                Row(Content.EventItemCount, "item_0001", "木札"),
                Row(Content.Buff, "B", "提灯のちから"),
                Row(Content.Quest, "G2", "とても長い うら通り"),
                Row(Content.Shop, "S", "灯台守の道具箱"),
                Row(Content.Gacha, "L", "福引き", releasedBy: "Q6"),
                Row(Content.Ranking, "R", "ランキング", releasedBy: "Q6"),
                Row(Content.Mission, "M", "ミッション"),
                Row(Content.BattlePass, "A", "絵日記"),
            ]);
            _rankingMasterModel.MastersSetup<ContentsRankingMaster>([new() { Code = "R" }]);
            _models.ContentsPointMasterModel.MastersSetup<ContentsPointMaster>([new() { Code = "P", KindCode = "item_0001" }]);
            _models.ContentsPointMasterModel.MastersSetup<ContentsPointItemMaster>([
                new()
                {
                    Code = "P1",
                    ContentsPointCode = "P",
                    Value = 2_000_000,
                },
            ]);
            _models.ContentsPointMasterModel.MastersSetup<ContentsPointRewardMaster>([
                new()
                {
                    Code = "P1",
                    ContentsPointItemCode = "P1",
                    ItemCode = "item_0002",
                },
            ]);

            static EventContentsMaster Row(Content place, string code, string name, string releasedBy = "") =>
                new()
                {
                    Code = $"{place}",
                    EventCode = Event,
                    Kind = (int)place,
                    KindCode = code,
                    MapObjectName = name,
                    MapDisplayName = name,
                    ReleaseQuestCode = releasedBy,
                };
        }
    }
}

/*
 * Checks for towers, profile decorations, perks, journeys, gachas and special abilities, which
 * BadgeRules calls from its table. Most of them only return a bool and leave the mark to the rule.
 * Badge_Journey and Badge_ForGacha take the whole BadgeCase and choose the mark themselves, as
 * they have more than one to offer. "New" is mostly found by comparing the player's data with what
 * models.Seen remembers. Nothing here is stored between calls.
 */
using Tarvo.Data.Enum;
using Tarvo.Model;

namespace Tarvo.Presenter;

public sealed partial class BadgePresenter
{
    internal static class Badge_Tower
    {
        /// <summary>
        /// True at the first tower with a reward. The caller decides which towers are asked, either
        /// all or just the open ones.
        /// </summary>
        public static bool NotReceivedRewardToAllTower(BadgeModels models, IEnumerable<TowerDTO> towers) =>
            towers.Any(tower => NotReceivedReward(models, tower));

        /// <summary>
        /// The flag on the DTO isn't enough: the tower also needs master data and has to be open
        /// now. Null is allowed, so a caller can pass the result of a failed search.
        /// </summary>
        public static bool NotReceivedReward(BadgeModels models, TowerDTO? tower) =>
            tower is { IsDispBadge: true, Master: { } master } && models.Tower.OpeningOf(master).IsOpen;
    }

    internal static class Badge_Decoration
    {
        /// <summary>
        /// Runs through the values of the enum, so a new menu is asked too, but it gives false
        /// until the switch below has an arm for it.
        /// </summary>
        public static bool AnyNewDecoration(BadgeModels models) =>
            System.Enum.GetValues<MenuKind.PROFILE_DECORATION_MENU>().Any(menu => AnyNewDecorationFromCategory(models, menu));

        /// <summary>
        /// Any difference from the remembered count marks the menu, not just a higher count. Other
        /// compares a sum with a single number: 3 titles and 2 logos match a remembered 5, and a
        /// third logo makes it 6 and shows the mark. Values outside the enum, which a cast from a
        /// number can produce, give false.
        /// </summary>
        public static bool AnyNewDecorationFromCategory(BadgeModels models, MenuKind.PROFILE_DECORATION_MENU menu) =>
            menu switch
            {
                MenuKind.PROFILE_DECORATION_MENU.Background => models.Profile.ProfileBackgroundInventoryCount
                    != models.Seen.ProfileBackgroundInventoryCount,
                MenuKind.PROFILE_DECORATION_MENU.Unit => models.Unit.UnitInventoryCount != models.Seen.ProfileUnitInventoryCount,
                MenuKind.PROFILE_DECORATION_MENU.Seal => models.Seal.SealInventoryCount != models.Seen.ProfileSealInventoryCount,
                MenuKind.PROFILE_DECORATION_MENU.Other => models.Profile.TitleInventoryCount + models.Profile.LogoInventoryCount
                    != models.Seen.ProfileOtherItemInventoryCount,
                _ => false,
            };
    }

    internal static class Badge_Perk
    {
        /// <summary>
        /// Null and a UnitId of 0 are ruled out first, so the perk levels are only asked of a slot
        /// that holds a unit.
        /// </summary>
        static bool IsReady(PerkGrantUnitDTO? unit) => unit is { UnitId: not 0 } && unit.HasGrantableAndSelectingPerkLevel();

        /// <summary>
        /// Without a catalyst no perk can be granted, so the units aren't looked at.
        /// </summary>
        public static bool PerkGrantAllUnit(BadgeModels models) =>
            models.PerkGrant.GetPerkCatalystsInInventory().Count > 0 && models.PerkGrant.PerkPartyUnits.Any(IsReady);

        /// <summary>
        /// The index is the badge's command code, which is text and has to be parsed to find the
        /// unit.
        /// </summary>
        public static bool PerkGrantSelectUnit(BadgeModels models, string index)
        {
            // Comes before the parsing, so a wrong index is logged only while the player owns
            // catalysts.
            if (models.PerkGrant.GetPerkCatalystsInInventory().Count == 0)
                return false;
            // If there is no unit for the number, IsReady turns the null into false.
            if (int.TryParse(index, out var number))
                return IsReady(models.PerkGrant.GetDtoUnitData(number));
            // Reached with text that isn't a whole number, such as "abc". The badge stays hidden
            // instead of throwing.
            Mirel.Engine.Log.Error($"天啓ユニットのIndex指定が数値として入力されていません。[BadgePresenter:PerkGrantSelectUnit'{index}']");
            return false;
        }
    }

    internal static class Badge_Journey
    {
        public static bool HasJourneying(BadgeModels models) => models.Journey.Journeys.Any(static journey => journey.IsOnJourney);

        /// <summary>Shows the journey that ends first. A finished one takes precedence.</summary>
        public static void Show(BadgeCase badge)
        {
            // Leaving without a mark is enough, because BadgePresenter hides everything before it
            // runs a rule.
            if (!HasJourneying(badge.Models))
                return;
            // The time is read once, so that all journeys are compared at the same moment.
            var (journeys, now) = (badge.Models.Journey.Journeys.Where(static journey => journey.IsOnJourney).ToArray(), ServerTime.Now);
            // A finished journey has nothing left to count, hence the 0 and the default start.
            // Otherwise MinBy picks the least remaining time: of 40 and 15 minutes, the one with
            // 15 is shown.
            if (journeys.Any(journey => journey.IsComplete(now)))
                badge.View.UseJourneyTimer(JourneyEnum.STATUS.Complete, 0, default);
            else if (journeys.MinBy(journey => journey.GetRemainTime(now)) is { Master: { } master } next)
                badge.View.UseJourneyTimer(JourneyEnum.STATUS.OnJourney, master.Time, next.StartTime);
        }
    }

    internal static class Badge_ForGacha
    {
        /// <summary>
        /// The home button and the gacha tabs use different pictures for the same offer.
        /// </summary>
        const string FreeTenOnHome = "pop_gacha_baloon_home";
        const string FreeTen = "icon_free_pop_gacha";

        /// <summary>Returns the gachas that the player can see.</summary>
        static IEnumerable<GachaMaster> OnOffer(BadgeModels models, IEnumerable<GachaMaster>? gachas) =>
            (gachas ?? []).Where(gacha => gacha.GachaTabCode.Length > 0 && models.Gacha.CheckGachaAvailable(gacha, 1));

        static bool IsNew(BadgeModels models, GachaMaster gacha) => !models.Seen.ViewdGachaCodes.Contains(gacha.Code);

        /// <summary>The buttons of gachas that have ended are still in the data, and would be free for ever.</summary>
        static bool AnyFree(BadgeModels models, IEnumerable<GachaButtonMaster> buttons) =>
            buttons.Any(button =>
                button.isFree(models.Gacha.GetGacha(button.GachaCode))
                && models.Gacha.AllGachaMasters.Any(gacha => gacha.Code == button.GachaCode)
            );

        /// <summary>
        /// Narrows the buttons to the gacha of this badge before AnyFree tests them.
        /// </summary>
        static bool AnyFreeOfIts(BadgeCase badge, IEnumerable<GachaButtonMaster> buttons) =>
            AnyFree(badge.Models, buttons.Where(button => button.GachaCode == badge.Code));

        /// <summary>
        /// The order is the precedence of the marks: free ten, free, new. As || stops at the first
        /// true, a later mark doesn't cover an earlier one.
        /// </summary>
        public static bool All(BadgeCase badge) => Free10Gacha(badge) || FreeGacha(badge) || NewGacha(badge);

        static bool Free10Gacha(BadgeCase badge) => badge.Picture(badge.Models.Gacha.FreeTenGachaCode.Length > 0, FreeTenOnHome);

        static bool FreeGacha(BadgeCase badge) => badge.Exclaim(AnyFree(badge.Models, badge.Models.Gacha.FreeGachaButtonMasters));

        /// <summary>
        /// Only gachas the player can see count, or the mark would point to something that can't be
        /// found on the screen.
        /// </summary>
        static bool NewGacha(BadgeCase badge) =>
            badge.New(OnOffer(badge.Models, badge.Models.Gacha.AllGachaMasters).Any(gacha => IsNew(badge.Models, gacha)));

        /// <summary>A tab without a gacha has no badge.</summary>
        public static bool SingleAll(BadgeCase badge) =>
            badge.Code.Length > 0 && (SinlgleFree10Gacha(badge) || SingleFreeGacha(badge) || SingleNewGacha(badge));

        /// <summary>
        /// Goes by the buttons of this one gacha, while the home badge only asks whether there is a
        /// FreeTenGachaCode.
        /// </summary>
        static bool SinlgleFree10Gacha(BadgeCase badge) =>
            badge.Picture(AnyFreeOfIts(badge, badge.Models.Gacha.Free10GachaButtonMasters), FreeTen);

        static bool SingleFreeGacha(BadgeCase badge) => badge.Exclaim(AnyFreeOfIts(badge, badge.Models.Gacha.FreeGachaButtonMasters));

        static bool SingleNewGacha(BadgeCase badge) => badge.New(!badge.Models.Seen.ViewdGachaCodes.Contains(badge.Code));

        /// <summary>
        /// A type tab stands for several gachas, so its code is a tab code and one unseen gacha
        /// among them is enough. Free draws aren't marked here.
        /// </summary>
        public static bool NewGachaForTypeTab(BadgeCase badge)
        {
            var models = badge.Models;
            return badge.Code.Length > 0
                && badge.New(OnOffer(models, models.GachaMaster.GetGachaMastersByTabCode(badge.Code)).Any(gacha => IsNew(models, gacha)));
        }
    }

    internal static class BadgeUnit_EnableSpecialAbility
    {
        /// <summary>
        /// Stops at the first unit that can grow.
        /// </summary>
        public static bool Run(BadgeModels models) => models.Unit.Units.Any(unit => SingleUnit(models, unit));

        /// <summary>Returns whether the player has all items for the next level of the unit's special ability.</summary>
        public static bool SingleUnit(BadgeModels models, UnitDTO? unit) =>
            unit?.UnitSpecialAbilityMasters?.FirstOrDefault(ability => ability.AbilityLevel == unit.GetCurrentLimitBreakLevel()) is { } next
            && unit.UnitSpecialAbilityRequiredItemMastersDic.GetValueOrDefault(next.Code) is { Count: > 0 } costs
            && costs.All(cost => models.Item.GetItemByCode(cost.ItemCode)?.Quantity >= cost.ItemAmount);
    }
}

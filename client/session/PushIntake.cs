using Game.Shared;

namespace Game.Client;

/// <summary>Brings each push to the main thread and to the class that keeps its subject.</summary>
internal sealed class PushIntake(Session session, PlayerMirror mirror)
{
    private readonly HashSet<string> refused = [];

    /// <summary>Pushes that could not be read or that nobody knows.</summary>
    public int RefusedCount { get; private set; }

    public void Subscribe(NetworkChannel net)
    {
        var scene = session.Scene;

        On(Pushes.Snapshot, mirror.World.Apply);
        On(Pushes.SnapshotDelta, mirror.World.Apply);
        On(Pushes.Combat, mirror.Combat.Apply);
        On(Pushes.Cast, mirror.Casts.Apply);
        On(Pushes.MobCast, mirror.Casts.Apply);
        On(Pushes.Totems, totems => scene.Decals?.SetTotems(totems));
        On(Pushes.Traps, traps => scene.Decals?.SetTraps(traps));
        On(Pushes.Whisps, whisps => scene.Decals?.SetWhisps(whisps));
        On(Pushes.AreaEffect, effect =>
        {
            if (effect != null)
                scene.Decals?.Flash(effect);
        });
        On(Pushes.Clock, clock =>
        {
            if (clock != null)
                ServerClock.Apply(clock.EpochUtc, clock.FrozenHour);
        });
        On(Pushes.Region, region => scene.Ui?.ShowRegionNotice(region));
        On(Pushes.Notice, text => scene.Ui?.ShowToast(text));

        On(Pushes.Stats, mirror.Character.Apply);
        On(Pushes.Favor, mirror.Character.Apply);
        On(Pushes.Progress, mirror.Character.Apply);
        On(Pushes.Gold, mirror.Character.Apply);
        On(Pushes.Subclasses, mirror.Character.Apply);
        On(Pushes.PvpState, mirror.Character.Apply);
        On(Pushes.SelfState, mirror.Character.Apply);
        On(Pushes.Titles, mirror.Titles.Apply);
        On(Pushes.TitleColors, offer => scene.Ui?.ShowTitleColorPicker(offer));

        On(Pushes.SkillBar, mirror.Skills.Apply);
        On(Pushes.Learned, mirror.Skills.Apply);
        On(Pushes.Buffs, mirror.Skills.Apply);
        On(Pushes.Cooldowns, mirror.Cooldowns.Apply);
        On(Pushes.AutoConfig, mirror.Hunt.Apply);
        On(Pushes.AutoHunt, mirror.Hunt.Apply);

        On(Pushes.AutoTarget, mirror.Target.Apply);
        On(Pushes.TargetBuffs, mirror.Target.Apply);
        On(Pushes.TargetDetails, mirror.Target.Apply);

        On(Pushes.Inventory, mirror.Bag.Apply);
        On(Pushes.Warehouse, mirror.Bag.Apply);
        On(Pushes.AccountWarehouse, mirror.Bag.Apply);
        On(Pushes.BuyBack, mirror.Bag.Apply);
        On(Pushes.Restore, mirror.Bag.Apply);
        On(Pushes.DropLookupResult, mirror.Bag.Apply);
        On(Pushes.Selection, offer => scene.Ui?.ShowBoxSelection(offer));
        On(Pushes.Crafting, mirror.Craft.Apply);
        On(Pushes.TradeRequest, notice => scene.Ui?.OnTradeRequest(notice));
        On(Pushes.Trade, state => scene.Ui?.OnTradeState(state));

        On(Pushes.Dialog, mirror.Talk.Apply);
        On(Pushes.QuestLog, mirror.Talk.Apply);
        On(Pushes.QuestMarks, mirror.Talk.Apply);

        On(Pushes.Chat, mirror.Chat.Apply);
        On(Pushes.Party, mirror.Social.Apply);
        On(Pushes.PartyInvite, mirror.Social.Apply);
        On(Pushes.PartyBuffInfo, info => scene.Ui?.ShowPartyBuffInfo(info));
        On(Pushes.ResurrectOffer, mirror.Social.Apply);
        On(Pushes.SocialOptions, mirror.Social.Apply);

        On(Pushes.DebugConfig, mirror.Staff.Apply);
        On(Pushes.AdminWho, mirror.Staff.Apply);
        On(Pushes.AdminBag, bag => mirror.Staff.Show(bag, give: false));
        On(Pushes.AdminGivePicker, bag => mirror.Staff.Show(bag, give: true));

        net.PushRefused += push => session.Queue.Post(() => CountRefused(push));

        void On<T>(Push<T> push, Action<T?> apply)
            where T : class =>
            net.On(push, payload => session.Queue.Post(() => apply(payload)));
    }

    // One line for each kind, or a server that sends it ten times a second would fill the log.
    private void CountRefused(string push)
    {
        RefusedCount++;
        if (refused.Add(push))
            session.Log.Warn($"The server sent something this client cannot read: {push}.");
    }
}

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

        // "On" is for what stays true of the account and its characters, "OnStay" for what ends with the stay in the world.
        OnStay(Pushes.Snapshot, mirror.World.Apply);
        OnStay(Pushes.SnapshotDelta, mirror.World.Apply);
        OnStay(Pushes.Combat, mirror.Combat.Apply);
        OnStay(Pushes.Cast, mirror.Casts.Apply);
        OnStay(Pushes.MobCast, mirror.Casts.Apply);
        OnStay(Pushes.Totems, totems => scene.Decals?.SetTotems(totems));
        OnStay(Pushes.Traps, traps => scene.Decals?.SetTraps(traps));
        OnStay(Pushes.Whisps, whisps => scene.Decals?.SetWhisps(whisps));
        OnStay(Pushes.AreaEffect, effect =>
        {
            if (effect != null)
                scene.Decals?.Flash(effect);
        });
        On(Pushes.Clock, clock =>
        {
            if (clock != null)
                ServerClock.Apply(clock.EpochUtc, clock.FrozenHour);
        });
        OnStay(Pushes.Region, region => scene.Ui?.ShowRegionNotice(region));
        On(Pushes.Notice, text => scene.Ui?.ShowToast(text));

        On(Pushes.Stats, mirror.Character.Apply);
        On(Pushes.Favor, mirror.Character.Apply);
        On(Pushes.Progress, mirror.Character.Apply);
        On(Pushes.Gold, mirror.Character.Apply);
        On(Pushes.Subclasses, mirror.Character.Apply);
        On(Pushes.PvpState, mirror.Character.Apply);
        OnStay(Pushes.SelfState, mirror.Character.Apply);
        On(Pushes.Titles, mirror.Titles.Apply);
        OnStay(Pushes.TitleColors, offer => scene.Ui?.ShowTitleColorPicker(offer));

        On(Pushes.SkillBar, mirror.Skills.Apply);
        On(Pushes.Learned, mirror.Skills.Apply);
        OnStay(Pushes.Buffs, mirror.Skills.Apply);
        OnStay(Pushes.Cooldowns, mirror.Cooldowns.Apply);
        OnStay(Pushes.AutoConfig, mirror.Hunt.Apply);
        OnStay(Pushes.AutoHunt, mirror.Hunt.Apply);

        OnStay(Pushes.AutoTarget, mirror.Target.Apply);
        OnStay(Pushes.TargetBuffs, mirror.Target.Apply);
        OnStay(Pushes.TargetDetails, mirror.Target.Apply);

        On(Pushes.Inventory, mirror.Bag.Apply);
        On(Pushes.Warehouse, mirror.Bag.Apply);
        On(Pushes.AccountWarehouse, mirror.Bag.Apply);
        OnStay(Pushes.BuyBack, mirror.Bag.Apply);
        OnStay(Pushes.Restore, mirror.Bag.Apply);
        On(Pushes.DropLookupResult, mirror.Bag.Apply);
        OnStay(Pushes.Selection, offer => scene.Ui?.ShowBoxSelection(offer));
        On(Pushes.Crafting, mirror.Craft.Apply);
        OnStay(Pushes.TradeRequest, notice => scene.Ui?.OnTradeRequest(notice));
        OnStay(Pushes.Trade, state => scene.Ui?.OnTradeState(state));

        OnStay(Pushes.Dialog, mirror.Talk.Apply);
        On(Pushes.QuestLog, mirror.Talk.Apply);
        On(Pushes.QuestMarks, mirror.Talk.Apply);

        On(Pushes.Chat, mirror.Chat.Apply);
        OnStay(Pushes.Party, mirror.Social.Apply);
        OnStay(Pushes.PartyInvite, mirror.Social.Apply);
        OnStay(Pushes.PartyBuffInfo, info => scene.Ui?.ShowPartyBuffInfo(info));
        OnStay(Pushes.ResurrectOffer, mirror.Social.Apply);
        On(Pushes.SocialOptions, mirror.Social.Apply);

        On(Pushes.DebugConfig, mirror.Staff.Apply);
        OnStay(Pushes.AdminWho, mirror.Staff.Apply);
        OnStay(Pushes.AdminBag, bag => mirror.Staff.Show(bag, give: false));
        OnStay(Pushes.AdminGivePicker, bag => mirror.Staff.Show(bag, give: true));

        net.PushRefused += push => session.Queue.Post(() => CountRefused(push));

        void On<T>(Push<T> push, Action<T?> apply)
            where T : class =>
            net.On(push, payload => session.Queue.Post(() =>
            {
                // The player may have signed out meanwhile, or connected anew.
                if (session.Net == net)
                    apply(payload);
            }));

        // An answer can overtake pushes, also the one that lets the player out: what they bring must not wait for the next character.
        void OnStay<T>(Push<T> push, Action<T?> apply)
            where T : class =>
            On(push, payload =>
            {
                if (session.Phase is ClientPhase.Entering or ClientPhase.InWorld)
                    apply(payload);
            });
    }

    // One line for each kind, or a server that sends it ten times a second would fill the log.
    private void CountRefused(string push)
    {
        RefusedCount++;
        if (refused.Add(push))
            session.Log.Warn($"The server sent something this client cannot read: {push}.");
    }
}

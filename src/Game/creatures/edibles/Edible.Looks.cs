public partial class Edible
{
    private static readonly Colour Red = new(1, 0, 0), LightRed = new(1, 0.5f, 0.5f);

    /// <summary>Keeps the looks it has now, before any part of the model is hidden.</summary>
    public void SetModelRenderersEarly()
    {
        // The renderers are collected only once, but the materials are taken again on each call.
        // Call this only while the creature wears its own look, or a stun or gold look becomes the
        // original.
        if (m_modelRenderers is not { Length: > 0 }) m_modelRenderers = Util.GetModelRenderers(Thing);
        if (m_modelRenderers is { } views)
        {
            // Dead views yield null instead of being dropped, so that both arrays keep the same
            // indexes for ShowOriginals.
            m_originalMaterials = Array.ConvertAll(views, static view => Untinted(view.Alive() ? view.Material : null));
        }
    }

    /// <summary>Nearly always the shared material itself: only a tinted one needs a copy.</summary>
    private static Material? Untinted(Material? material) =>
        material != null && material.HasKeyword("TINT_ON") ? material.OwnCopy().Keyword("TINT_ON", false) : material;

    private void Show(Material? material)
    {
        // A missing material changes nothing here, though UseLook still marks the creature as
        // wearing a custom look.
        if (material == null || m_modelRenderers is not { } views) return;
        foreach (var view in views) if (view.Alive()) view.Material = ShaderManager.InPlaceOf(view.Material, material);
    }

    private void ShowOriginals()
    {
        if (m_modelRenderers is not { } views || m_originalMaterials is not { } originals) return;
        for (var i = 0; i < views.Length && i < originals.Length; i++)
        {
            // A null original leaves the view with what it wears now.
            if (views[i].Alive() && originals[i] is { } own) views[i].Material = own;
        }
    }

    private void Tint(Colour colour, float intensity)
    {
        // Set even when there are no renderers, because the flag also keeps gold from being put on
        // while a state lasts.
        m_usingCustomMaterial = true;
        if (m_modelRenderers is not { } views) return;
        foreach (var view in views)
        {
            if (view.Alive() && view.Materials.Length > 0)
            {
                // The tint goes on the view's own material, so that others sharing the original
                // are not coloured too.
                view.OwnMaterial.Keyword("TINT_ON").Set("_Tint", colour).Set("_TintIntensity", intensity);
            }
        }
    }

    private void UseLook(Material? material)
    {
        Show(material);
        m_usingCustomMaterial = true;
    }

    /// <summary>What stunned, burnt or poisoned it no longer shows.</summary>
    public void ClearCustomMaterial()
    {
        // The flag must fall before the gold is asked for, as SetShinyMaterial refuses while it is
        // set. One that was gold before the stun gets its gold back this way.
        m_usingCustomMaterial = false;
        ShowOriginals();
        if (m_isGold) SetShinyMaterial(false);
    }

    private void SetLaserMaterial() => Tint(m_brightLaserTint ? LightRed : Red, 1);

    // ---- gold

    private void SetShinyMaterial(bool gem)
    {
        // Gems have no shiny look, and a stun, fire or poison look is not painted over.
        if (gem || !m_canSwitchToShinyMaterial || m_usingCustomMaterial) return;
        m_isGold = true;
        Show(ShaderManager.goldMaterial);
    }

    private void RestoreFromGoldStatus()
    {
        // In Hyperspace gold is never taken back by this method, so m_isGold stays set as well.
        if (Surroundings.Area == AreaTransitionManager.Area.Hyperspace || !m_canSwitchToShinyMaterial) return;
        m_isGold = false;
        // A stunned one keeps its tint; the gold does not come back after it.
        if (!m_usingCustomMaterial) ShowOriginals();
    }

    /// <summary>
    /// Only prey worth coins and no gems qualifies, and the shark must be large enough to eat it.
    /// </summary>
    public bool CanBeConvertedIntoGold() =>
        !m_isGold && m_coinsForKilling >= 1 && m_gemsForKilling <= 0 && m_canSwitchToShinyMaterial
        && !m_usingCustomMaterial && GameLogic.player is { } shark && shark.SharkType >= m_minSharkType;

    /// <summary>Turns to gold, and bursts after two seconds. The coins are for whoever is quick.</summary>
    public void ConvertToGoldForced()
    {
        // Takes the full amounts without a draw, so a creature that had won nothing now pays.
        m_cash = m_coinsForKilling;
        m_gems = m_gemsForKilling;
        if (m_cash > 0 && m_gems <= 0) SetShinyMaterial(false);
        var at = position;
        if (GameLogic.Messages.OrNone() is { } messages && messages.Alive())
        {
            var text = Localization.Get(Util.RandBool() ? "IG_TEXTPULSE_SK_TURNGOLD_1" : "IG_TEXTPULSE_SK_TURNGOLD_2");
            Surroundings.Say(messages, text, at, messages.m_multiplierColor, messages.m_multiplierMaterial);
        }
        ParticleManager.EmitBatchedParticle(ParticleManager.ID.goldShine, at);
        StartRoutine(KilledByGoldConversion());
        Surroundings.Play(Sfx.sfx_gold_shine, at);
    }

    private IEnumerator KilledByGoldConversion()
    {
        yield return Wait.Seconds(2);
        // There is no eater, so the bite is in nobody's name; the position is read after the wait
        // because the creature may have moved.
        OnBitten(null, KillStyle.instagibs, NewKills(position));
    }

    // ---- on the way down

    /// <summary>Large prey is drawn out towards the mouth.</summary>
    private void UpdateSwallowShader(Eater eater)
    {
        // Counts seconds of swallowing, and goes on even when there is nothing to draw.
        m_morphProgress += Clock.Delta;
        eater.swallowShaderActive = true;
        if (m_modelRenderers is not { } views || eater.mouthPoint is not { } mouth) return;
        var point = new Vector4(mouth.Position, 1);
        foreach (var view in views)
        {
            if (view.Alive() && view.Materials.Length > 0)
            {
                CutOffAt(mouth, view.OwnMaterial).Set("_MorphProgress", m_morphProgress).Set("_MouthPoint", point);
            }
        }
    }
}

import { useState } from 'react';
import { MainApiClient as api, pages } from '../../api';
import type { Id } from '../../api/records/common';
import type { PosterTemplate } from '../../api/records/storeActivities';
import {
  BottomBar,
  ListScreen,
  NavigationService,
  Pill,
  ShownError,
  AtomicStyles as s,
  useParams,
} from '../../ComponentLibrary';
import { byKey, isSameKey } from '../../core/CommonUtils';
import { session, setUserInfo } from '../../core/store';
import type { PosterParams } from './posters/poster';
import { TemplateCard } from './posters/TemplateCard';

/** Saves the design for the preview. Both lists are passed because the user's type is derived from them. */
function saveDesign(design: string) {
  const { zyPartInfo, fxPartInfo } = session();
  return setUserInfo({ templatePosterInfo: JSON.parse(design), zyPartInfo, fxPartInfo });
}

/** The maker's poster templates for a type of activity. The store can upload its own poster instead. */
export default function SelectActivityTemplate() {
  const posterParams = useParams<PosterParams>();
  const { shopInfoId = '', activityTypeId, selectId } = posterParams;
  const [selectedId, setSelectedId] = useState<Id | undefined>(selectId);

  function preview(templates: PosterTemplate[]) {
    const template = byKey(templates, selectedId, 'id');
    if (!template) throw new ShownError('请先选择活动模板');
    saveDesign(template.templateConfiguration);
    NavigationService.navigate('PosterPreview', {
      ...posterParams,
      activityTypeName: template.templateName,
      templateId: template.id,
    });
  }
  return (
    <ListScreen<PosterTemplate>
      title="选择活动模板"
      load={(_, pageNo) =>
        pages(api.exclusiveActivity_findPosterTemplatePagend_GET, {
          pageNo,
          pageSize: 1000,
          templateName: '',
          shopInfoId,
          activityTypeId,
        })
      }
      row={template => (
        <TemplateCard
          template={template}
          isSelected={isSameKey(template.id, selectedId)}
          onPick={() => setSelectedId(template.id)}
        />
      )}
      empty="暂无数据"
      emptyText="暂无活动模板哦~"
      footer={templates => (
        <BottomBar>
          <Pill
            plain
            label="自定义海报"
            onPress={() => NavigationService.navigate('CustomPoster', posterParams)}
            style={s.uf1}
          />
          <Pill label="预览海报" onPress={() => preview(templates)} style={s.uf1} />
        </BottomBar>
      )}
    />
  );
}
